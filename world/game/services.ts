// Every service and activity that there is: they make themselves known while they load.
import.meta.glob(['./**/*.ts', '!./server/**', '!./**/*.test.ts'], { eager: true });
