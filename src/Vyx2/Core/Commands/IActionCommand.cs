namespace Vyx2.Core;

/// <summary>An action that can be undone.</summary>
public interface IActionCommand
{
    void Execute();

    void Undo();
}
