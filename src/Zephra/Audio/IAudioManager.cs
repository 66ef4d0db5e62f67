/*
 * Lets callers reset an audio manager without knowing its concrete class.
 */
namespace Zephra.Audio;

public interface IAudioManager
{
    void Reset();
}
