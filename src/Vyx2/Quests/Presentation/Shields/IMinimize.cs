namespace Vyx2.Quests;

/// <summary>Implemented by parts of the screen that can be minimised.</summary>
public interface IMinimize
{
    void Minimize();
}
