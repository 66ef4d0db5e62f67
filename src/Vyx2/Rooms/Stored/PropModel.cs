using Vyx2.Core;
using Vyx2.Creations;

namespace Vyx2.Rooms;

/// <summary>A prop as it is stored: in a room, or by itself in the file beside its template.</summary>
[StoredName("IsometricRoom.Model.PropModel")]
public class PropModel() : UGCElementModel(UGCElementType.Prop)
{
    /// <summary>The key of its template.</summary>
    public string? AssetName;

    public string? ShopItemId;

    /// <summary>Whether clicks go through it.</summary>
    public bool IgnoreInteractions;

    public Flippability Flippability;

    /// <summary>Negative for any number.</summary>
    public int MaxUsers;

    /// <summary>What it plays while nobody uses it.</summary>
    public string? Animation;

    public InteractionOption[]? InteractionOptions;

    /// <summary>Whether the options are from the game's own files. Those of a player's document never run.</summary>
    internal bool HasTrustedOptions;

    /// <summary>Whether only this player has it.</summary>
    public bool Local;

    public int DefaultInteractionOption;
    public int ExitInteractionOption;

    /// <summary>The switch of the remote configuration that shows it, or with <see cref="HideIfOn"/> hides it.</summary>
    public string? ConfigValue;

    public bool HideIfOn;
    public string? TriggerItemAction;

    /// <summary>As RRGGBBAA.</summary>
    public List<string>? Colors;

    public override int GetLatestVersion() => 2;

    /// <summary>What cannot be read is white, which leaves a picture as it was drawn.</summary>
    public List<Color> GetColors() => Colors?.ConvertAll(text => Color.TryParse($"#{text}", out var color) ? color : Color.White) ?? [];

    public void SetColors(IEnumerable<Color> colors) =>
        Colors = [.. colors.Select(color => color.ToSkia()).Select(bytes => Convert.ToHexString([bytes.Red, bytes.Green, bytes.Blue, bytes.Alpha]))];

    /// <summary>An animal that belongs to the room is none, though it can be petted too.</summary>
    public bool IsPet() => !string.IsNullOrEmpty(InventoryId) && InteractionOptions.AllActions().Any(action => action.Type == ActionType.PettingAPetEvent);
}
