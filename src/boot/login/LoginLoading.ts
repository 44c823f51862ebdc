import { EventDispatcher } from '../../core/events/EventDispatcher';
import { ResMgr } from '../../core/res/ResMgr';
import { LoginStateType } from '../../data/LoginStateType';
import { reportError } from '../../engine/report';
import { FunnelStepType } from '../../platform/FunnelStepType';
import { SDKMgr } from '../../platform/SDKMgr';
import { TipPanelMgr } from '../../ui/view/top/TipPanelMgr';
import { TipPanelView } from '../../ui/view/top/TipPanelView';
import { UIMgr } from '../../ui/view/UIMgr';
import { LoginFlowEventType } from '../config/LoginFlowEventType';
import { Attempts } from './Attempts';
import { loadLanguage } from './loadLanguage';
import { FEATURES } from './preload';
import { loadTables } from './tables/loadTables';
import { TABLE_BUNDLE, TablePart } from './tables/TablePart';

/** It may fail. */
type Load = (done: (error?: unknown) => void) => void;

const RETRIES = 3;

/** Where the login stands, and what it has to load on its way. */
export abstract class LoginLoading extends EventDispatcher {
  private _state = LoginStateType.InitGame;
  protected readonly attempts = new Attempts();

  get state(): LoginStateType {
    return this._state;
  }

  set state(state: LoginStateType) {
    this._state = state;
    this.emit(LoginFlowEventType.StateChanged, state);
  }

  /** Those that the login itself needs. */
  loadTables(onLoaded: () => void): void {
    SDKMgr.Ins.reportStep(FunnelStepType.BundleLoad);
    SDKMgr.Ins.reportStep(FunnelStepType.LoginTablesLoad);
    this.loadTablePart(TablePart.Login, () => {
      SDKMgr.Ins.reportStep(FunnelStepType.LoginTablesLoaded);
      TipPanelMgr.Ins.init(TipPanelView, UIMgr.Ins);
      onLoaded();
    });
  }

  protected loadTablePart(part: TablePart, onLoaded: () => void): void {
    const load: Load = done =>
      ResMgr.resInstance.loadBundle(TABLE_BUNDLE, error => (error ? done(error) : loadTables(part, done)));
    this.tryToLoad(load, onLoaded);
  }

  /** Texts of the player's language. The login does without. */
  loadLanguagePackage(onLoaded: () => void): void {
    this.tryToLoad(loadLanguage, onLoaded, this.stopAt(LoginStateType.TablePackFailed));
  }

  protected loadFeatures(onLoaded: () => void, onFailed?: () => void): void {
    this.tryToLoad(done => ResMgr.resInstance.loadBundle(FEATURES, done), onLoaded, onFailed);
  }

  /** Three more tries; then, as a rule, the player has to begin anew. */
  protected tryToLoad(
    load: Load,
    onLoaded: () => void,
    onFailed = this.stopAt(LoginStateType.BundleFailed),
    retries = RETRIES,
  ): void {
    load(
      this.attempts.only(error => {
        if (!error) onLoaded();
        else if (retries > 0) this.tryToLoad(load, onLoaded, onFailed, retries - 1);
        else {
          reportError(error, 'login');
          onFailed();
        }
      }),
    );
  }

  private stopAt(state: LoginStateType): () => void {
    return () => {
      this.state = state;
    };
  }
}
