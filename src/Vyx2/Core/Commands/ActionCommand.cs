namespace Vyx2.Core;

/// <summary>A command made of two actions that receive the same data. Each of them may be null.</summary>
public sealed class ActionCommand<T>(Action<T>? execute, Action<T>? undo, T data) : IActionCommand
{
    public void Execute() => execute?.Invoke(data);

    public void Undo() => undo?.Invoke(data);
}
