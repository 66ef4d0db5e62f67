using System.Diagnostics.CodeAnalysis;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>What can be clicked in a room: a prop or an avatar.</summary>
public abstract class RoomObject : UGCElement
{
    public event Action? Destroyed;

    /// <summary>Props and avatars are counted apart, and an avatar has no model that could hold its id.</summary>
    [NotAuthored]
    public new int Id { get; set; }

    [NotAuthored]
    public virtual int MaxUsers { get; set; }

    [NotAuthored]
    public int CurrentUsers { get; set; }

    /// <summary>Whether it can be used. The component itself stays on, or it would no longer hear of its trigger.</summary>
    [NotAuthored]
    public new bool Enabled { get; set; } = true;

    [NotAuthored]
    public InteractionOption[] InteractionOptions { get; set; } = [];

    [NotAuthored]
    public int DefaultInteractionOption { get; set; }

    /// <summary>Runs when an avatar leaves the trigger; -1 for none.</summary>
    [NotAuthored]
    public int ExitInteractionOption { get; set; }

    /// <summary>Whether only this player has it.</summary>
    [NotAuthored]
    public bool Local { get; set; }

    public bool IsInteractive => GetInteractionOption(DefaultInteractionOption) is { Actions.Length: > 0 };

    public bool IsUsable => Enabled && CurrentUsers < MaxUsers;

    /// <summary>Null for any index that it has not: indices come from other players.</summary>
    public InteractionOption? GetInteractionOption(int index) => InteractionOptions.ElementAtOrDefault(index);

    public bool FindWalkingAction([NotNullWhen(true)] out WalkToCoordinatesAction? action)
    {
        action = InteractionOptions.AllActions().OfType<WalkToCoordinatesAction>().FirstOrDefault();
        return action is not null;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Destroyed?.Invoke();
        Destroyed = null;
    }
}
