namespace Vyx2.Core;

/// <summary>Executes groups of commands, and can undo the latest groups one after the other.</summary>
public sealed class ActionCommandInvoker
{
    private readonly Stack<IReadOnlyList<IActionCommand>> actionHistory = new();

    public void ExecuteCommand(IActionCommand command) => ExecuteCommand([command]);

    /// <summary>Executes the commands as one group. The list itself is kept for undoing, so the caller must not change it afterwards.</summary>
    public void ExecuteCommand(IReadOnlyList<IActionCommand> commands)
    {
        foreach (var command in commands)
            command.Execute();
        actionHistory.Push(commands);
    }

    /// <summary>Undoes the latest group, in the original order: what was replaced returns before its replacement is removed.</summary>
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
