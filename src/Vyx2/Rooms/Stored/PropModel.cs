using Vyx2.Core;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>The stored data of a prop, either as part of a room or in a file of its own.</summary>
[StoredName("IsometricRoom.Model.PropModel")]
public class PropModel() : UGCElementModel(UGCElementType.Prop)
{
    /// <summary>Asset key of the prop's template.</summary>
    public string? AssetName;

    public string? ShopItemId;

    /// <summary>Whether clicks go through the prop to what is behind it.</summary>
    public bool IgnoreInteractions;

    public Flippability Flippability;

    /// <summary>How many avatars can use the prop at the same time. Negative means any number.</summary>
    public int MaxUsers;

    /// <summary>Name of the animation that plays while nobody uses the prop.</summary>
    public string? Animation;

    public InteractionOption[]? InteractionOptions;

    /// <summary>Whether the interaction options come from the game's own files. Options from a player's file are never run.</summary>
    internal bool HasTrustedOptions;

    /// <summary>Whether the prop exists only for this player.</summary>
    public bool Local;

    public int DefaultInteractionOption;
    public int ExitInteractionOption;

    /// <summary>
    /// Name of a switch in the remote configuration. The prop is visible while it is on or, with <see cref="HideIfOn"/>, while it is off.
    /// </summary>
    public string? ConfigValue;

    public bool HideIfOn;
    public string? TriggerItemAction;

    /// <summary>The colours as RRGGBBAA.</summary>
    public List<string>? Colors;

    public override int GetLatestVersion() => 2;

    /// <summary>The prop's colours. Invalid ones are returned as white, which does not change the picture.</summary>
    public List<Color> GetColors() => Colors?.ConvertAll(text => Color.TryParse($"#{text}", out var color) ? color : Color.White) ?? [];

    public void SetColors(IEnumerable<Color> colors) =>
        Colors = [.. colors.Select(color => color.ToSkia()).Select(bytes => Convert.ToHexString([bytes.Red, bytes.Green, bytes.Blue, bytes.Alpha]))];

    /// <summary>Whether the prop is a player's pet. Animals that belong to the room are not, even if they can be stroked.</summary>
    public bool IsPet() => !string.IsNullOrEmpty(InventoryId) && InteractionOptions.AllActions().Any(action => action.Type == ActionType.PettingAPetEvent);
}
