namespace Vyx2.Core;

/// <summary>Something that can be done and undone.</summary>
public interface IActionCommand
{
    void Execute();

    void Undo();
}
