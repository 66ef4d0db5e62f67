/*
 * Keeps a prop's settings in a scene and converts them to and from a PropModel. The interaction
 * options exist twice, as objects in InteractionOptions and as text in
 * SerializedInteractionOptions, and Version tells how the text is to be read. GeneratePropModel
 * builds the model from the text, while PopulateFromModel takes over the objects and writes the
 * text anew in the newer format.
 */
using Newtonsoft.Json;
using Vyx2.Core;
using Map = System.Collections.Generic.Dictionary<string, object?>;

namespace Vyx2.Rooms;

/// <summary>Describes a prop that is part of a scene file. The room viewer creates a <see cref="RoomProp"/> from it.</summary>
public sealed class PropInfo : Component
{
    /// <summary>
    /// The version that PopulateFromModel writes and Json.NET reads back whole. Any other number is
    /// read as the older format.
    /// </summary>
    private const int NamedClassesVersion = 2;

    public Flippability Flippability { get; set; }

    public int MaximumNumberOfUsers { get; set; } = 1;

    /// <summary>Format of <see cref="SerializedInteractionOptions"/>. Version 1 contains only the actions of each option.</summary>
    public int Version { get; set; } = 1;

    public string? AnimationToPlay { get; set; }

    public string? ShopItemId { get; set; }

    public bool IgnoreInteractions { get; set; }

    public bool Local { get; set; }

    public string? ConfigValue { get; set; }

    public bool HideIfOn { get; set; }

    public string? ActionTrigger { get; set; }

    public int DefaultInteractionOption { get; set; }

    public int ExitInteractionOption { get; set; } = -1;

    /// <summary>Id of the prop in its room. It is the same for all players.</summary>
    public int RoomId { get; set; } = -1;

    /// <summary>
    /// GeneratePropModel does not look at this but at the text. A change made only here does not
    /// reach the model until it is serialized.
    /// </summary>
    [NotAuthored]
    public InteractionOption[]? InteractionOptions { get; set; }

    public string? SerializedInteractionOptions { get; set; }

    /// <summary>
    /// Position, rotation and scale come from the Transform, and PopulateFromModel does not write
    /// them back. A new setting has to be added to both methods to survive the way there and back.
    /// </summary>
    public PropModel GeneratePropModel() => new()
    {
        Id = RoomId,
        ShopItemId = ShopItemId,
        Flippability = Flippability,
        MaxUsers = MaximumNumberOfUsers,
        Animation = AnimationToPlay,
        IgnoreInteractions = IgnoreInteractions,
        InteractionOptions = DeserializeInteractionOptions(),
        HasTrustedOptions = true,
        Local = Local,
        Position = Transform.Position,
        Rotation = Transform.Rotation,
        Scale = Transform.LocalScale,
        TriggerItemAction = ActionTrigger,
        DefaultInteractionOption = DefaultInteractionOption,
        ExitInteractionOption = ExitInteractionOption,
        ConfigValue = ConfigValue,
        HideIfOn = HideIfOn,
    };

    public void PopulateFromModel(PropModel model)
    {
        RoomId = model.Id;
        ShopItemId = model.ShopItemId;
        Flippability = model.Flippability;
        MaximumNumberOfUsers = model.MaxUsers;
        AnimationToPlay = model.Animation;
        IgnoreInteractions = model.IgnoreInteractions;
        // Has to be set before the text is written, because SetrializeInteractionOptions reads
        // this property. Version changes together with the text, or the text would be read in the
        // wrong format.
        InteractionOptions = model.InteractionOptions;
        (Version, SerializedInteractionOptions) = (NamedClassesVersion, SetrializeInteractionOptions());
        Local = model.Local;
        ActionTrigger = model.TriggerItemAction;
        DefaultInteractionOption = model.DefaultInteractionOption;
        ExitInteractionOption = model.ExitInteractionOption;
        ConfigValue = model.ConfigValue;
        HideIfOn = model.HideIfOn;
    }

    /// <summary>
    /// Gives an empty array, not null, if the text contains no list of options.
    /// </summary>
    public InteractionOption[] DeserializeInteractionOptions() => Version == NamedClassesVersion
        ? JsonConvert.DeserializeObject<InteractionOption[]>(SerializedInteractionOptions ?? "", JsonSerializationUtility.JsonSerializationSettings) ?? []
        : [.. (JsonText.Read(SerializedInteractionOptions) as List<object?> ?? []).Select(ReadOption)];

    /// <summary>
    /// Null options become the text "null", which is read back as an empty array.
    /// </summary>
    public string SetrializeInteractionOptions() => JsonConvert.SerializeObject(InteractionOptions, JsonSerializationUtility.JsonSerializationSettings);

    /// <summary>
    /// Reads an option of the older format, in which everything except the actions keeps its
    /// default. An entry that is no map becomes an option without actions instead of being skipped,
    /// so later options keep their places. The key is the property's name, so renaming Actions
    /// would make older scene files lose their actions.
    /// </summary>
    private static InteractionOption ReadOption(object? option) => new()
    {
        Actions = [.. ((option as Map)?.GetValueOrDefault(nameof(InteractionOption.Actions)) as List<object?> ?? []).Select(action => ReadAction(action as Map ?? []))],
    };

    /// <summary>
    /// The whole map goes to the factory, which creates the action from it.
    /// </summary>
    private static RoomAction ReadAction(Map action)
    {
        if (!action.TryGetTypedValue(nameof(RoomAction.Type), out var type, 0))
            Log.Warning("An action of a prop has no type.");
        // An action without a type still gets here, with type 0. So does an entry that is no map,
        // since ReadOption replaces it with an empty one.
        return RoomActionFactory.Create((ActionType)type, action);
    }
}
