namespace Vyx2.Quests;

/// <summary>A part of the screen that can make itself small.</summary>
public interface IMinimize
{
    void Minimize();
}
