namespace Vyx2.Creations;

/// <summary>Something whose duration the player can set.</summary>
public interface ITimeSetter
{
    /// <param name="time">The duration in seconds.</param>
    void SetTime(float time);
}
