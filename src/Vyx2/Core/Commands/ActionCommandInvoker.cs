namespace Vyx2.Core;

/// <summary>Executes groups of commands and undoes the latest group as a whole.</summary>
public sealed class ActionCommandInvoker
{
    private readonly Stack<IReadOnlyList<IActionCommand>> actionHistory = new();

    public void ExecuteCommand(IActionCommand command) => ExecuteCommand([command]);

    /// <summary>Keeps the list itself, so that the caller leaves it as it is.</summary>
    public void ExecuteCommand(IReadOnlyList<IActionCommand> commands)
    {
        foreach (var command in commands)
            command.Execute();
        actionHistory.Push(commands);
    }

    /// <summary>Undoes the commands of the group in the order of their execution: what was replaced comes back before the new goes.</summary>
    public void Undo()
    {
        if (!actionHistory.TryPop(out var commands))
            return;

        foreach (var command in commands)
            command.Undo();
    }

    public bool CanUndo() => actionHistory.Count > 0;

    public void Clear() => actionHistory.Clear();
}
