namespace Vyx2.Creations;

/// <summary>Something that lasts as long as the player says.</summary>
public interface ITimeSetter
{
    /// <param name="time">In seconds.</param>
    void SetTime(float time);
}
