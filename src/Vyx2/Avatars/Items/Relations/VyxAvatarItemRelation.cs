/*
 * Adapts an item of the shops or the inventory to the contract that avatars use, with types and
 * body colour taken from its GameData. Serialize goes through the virtual GetSerializableModel, so
 * derived classes can supply a model with more data. They fill that model with WithLook, or with
 * WithIdentity alone if the item is only a body colour.
 */
using Vyx2.Shops;
using Zephra.Creations;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>An item of the shops or the inventory that an avatar can wear.</summary>
public class VyxAvatarItemRelation : VYXItemRelation, IVyxAvatarItemModel, ICustomSerializer
{
    public const string AdditionalGameData = "GameData";

    /// <summary>
    /// A filled list of types wins over the single property. An empty list with the property "hat"
    /// gives one type, "hat"; with neither, the list is empty and HasType is false for every type.
    /// </summary>
    public VyxAvatarItemRelation(ItemDescription itemDescription)
        : base(itemDescription) => Types = GameData switch
        {
            { Types: { Count: > 0 } types } => types,
            { AvatarProperty: { Length: > 0 } property } => [property],
            _ => [],
        };

    public IReadOnlyList<string> Types { get; }

    /// <summary>Whether an avatar must always wear an item of this type.</summary>
    public virtual bool AvatarMustWearThisType => false;

    /// <summary>Whether the item can be adjusted with sliders.</summary>
    public virtual bool IsAdjustable => false;

    protected override bool IsShownOnPerson => HasAnyType(PersonPictures.Types);

    /// <summary>The colour that a skin or nail colour item gives to the body.</summary>
    private protected Color BodyColor => GameData switch
    {
        { Colors: [var first, ..] } => first,
        not null => AvatarContentConstants.SkinColorDefault,
        _ => default,
    };

    public bool HasType(string type) => Types.Contains(type);

    public bool HasAnyType(IEnumerable<string>? types) => types?.Any(HasType) == true;

    public bool IsMeantForGender(string gender) => gender switch
    {
        AvatarContentConstants.GenderGirl => HasTagId(ItemTags.Girl),
        AvatarContentConstants.GenderBoy => HasTagId(ItemTags.Boy),
        _ => throw new NotImplementedException($"No items are meant for the gender '{gender}'."),
    };

    /// <summary>
    /// Throws during the call itself, not through the returned task.
    /// </summary>
    public Task<IItemRelation?> GetItemRelation(CancellationToken token) =>
        throw new NotImplementedException("Only stored items are asked for their relation.");

    public SerializedItem Serialize() => SerializationHelper.Serialize(GetSerializableModel())!;

    public virtual SimpleVyxAvatarItemModel GetSerializableModel() => WithLook(new SimpleVyxAvatarItemModel());

    public override IItemRelation Clone() => CopyTo(new VyxAvatarItemRelation(Item));

    /// <summary>
    /// Leaves Asset and Colors at their defaults, which suits skin and nail colours, whose models
    /// hold one colour of their own.
    /// </summary>
    private protected SimpleVyxAvatarItemModel WithIdentity(SimpleVyxAvatarItemModel simple)
    {
        simple.ItemId = ItemId;
        simple.InventoryId = InventoryId;
        simple.Types = Types;
        simple.TagIds = TagIds;
        return simple;
    }

    /// <summary>
    /// Spreads the colours into a new list, so the model keeps its own list and does not share the
    /// item's.
    /// </summary>
    private protected SimpleVyxAvatarItemModel WithLook(SimpleVyxAvatarItemModel simple)
    {
        (simple.Asset, simple.Colors) = (Asset, [.. Colors]);
        return WithIdentity(simple);
    }
}
