/*
 * Lays out a success window that carries one new-skill part below.
 */
import { newSkill, successWindow } from '../obtain/successPrefab';

export default successWindow('VoidBindSkillPopup', '', { below: [newSkill()] });
