using System.Diagnostics.CodeAnalysis;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>Something in a room that can be clicked: a prop or an avatar.</summary>
public abstract class RoomObject : UGCElement
{
    public event Action? Destroyed;

    /// <summary>
    /// Id of the object in its room. Props and avatars are numbered separately. Stored here because avatars have no model that could hold it.
    /// </summary>
    [NotAuthored]
    public new int Id { get; set; }

    [NotAuthored]
    public virtual int MaxUsers { get; set; }

    [NotAuthored]
    public int CurrentUsers { get; set; }

    /// <summary>Whether the object can be used. This does not disable the component, which would stop receiving trigger events.</summary>
    [NotAuthored]
    public new bool Enabled { get; set; } = true;

    [NotAuthored]
    public InteractionOption[] InteractionOptions { get; set; } = [];

    [NotAuthored]
    public int DefaultInteractionOption { get; set; }

    /// <summary>Index of the option that runs when an avatar leaves the trigger; -1 for none.</summary>
    [NotAuthored]
    public int ExitInteractionOption { get; set; }

    /// <summary>Whether the object exists only for this player.</summary>
    [NotAuthored]
    public bool Local { get; set; }

    public bool IsInteractive => GetInteractionOption(DefaultInteractionOption) is { Actions.Length: > 0 };

    public bool IsUsable => Enabled && CurrentUsers < MaxUsers;

    /// <summary>Returns null if there is no such option. Indices come from other players and may be invalid.</summary>
    public InteractionOption? GetInteractionOption(int index) => InteractionOptions.ElementAtOrDefault(index);

    /// <summary>Whether who uses the object in this way keeps it to himself until he gets up, as with a seat.</summary>
    public bool IsForOne(int interactionOption) => !Local && MaxUsers == 1 && GetInteractionOption(interactionOption) is { FreePropWhenDone: false };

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
