namespace Vyx2.Core;

/// <summary>A command made of two actions on the same data; either may be missing.</summary>
public sealed class ActionCommand<T>(Action<T>? execute, Action<T>? undo, T data) : IActionCommand
{
    public void Execute() => execute?.Invoke(data);

    public void Undo() => undo?.Invoke(data);
}
