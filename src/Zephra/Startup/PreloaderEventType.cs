/*
 * Distinguishes the stages that a PreloaderEvent reports; PreloaderEventHandler ignores all but
 * FINISHED.
 */
namespace Zephra.Startup;

public enum PreloaderEventType
{
    STARTED = 0,
    FINISHED = 1,
}
