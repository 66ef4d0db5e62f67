/*
 * Represents one worn item of the old avatar format, with its face measures kept in a dictionary
 * from name to number. Size, Spacing and Angle are views on that dictionary, and each change
 * through them raises Updated, which the avatar that wears the item listens to. An item is filled
 * either from a shop relation or from a base item. Which measures get a default depends on Types,
 * so Types has to be set before the defaults.
 */
using Vyx2.Shops;
using Zephra.Avatars;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Avatars;

/// <summary>An item of a <see cref="SkeletalAvatarModel"/>. The sizes and angles of a face part are stored as named numbers.</summary>
public sealed class SkeletalAvatarItemModel : AvatarItemModel
{
    private const float BackupValue = 0.5f;

    /// <summary>
    /// A missing key reads as 0 but still differs from a stored 0, because PropertyCount decides
    /// whether the backup values are needed.
    /// </summary>
    private readonly Dictionary<string, float> properties = [];

    public SkeletalAvatarItemModel()
    {
    }

    /// <summary>
    /// Takes over only what CopyFromBase copies; measures and TagsIds stay unset, which is why
    /// Clone sets them itself.
    /// </summary>
    public SkeletalAvatarItemModel(AvatarItemModel source) => CopyFromBase(source);

    /// <summary>
    /// Raised by every SetProperty call, even if the value stays the same, but not when
    /// SerializedProperties is assigned.
    /// </summary>
    public event Action<SkeletalAvatarItemModel>? Updated;

    public string[]? Types { get; set; }

    public string[]? TagsIds { get; set; }

    [NotAuthored]
    public float Size { get => GetProperty(PropertySize); set => SetProperty(PropertySize, value); }

    [NotAuthored]
    public float Spacing { get => GetProperty(PropertySpacing); set => SetProperty(PropertySpacing, value); }

    [NotAuthored]
    public float Angle { get => GetProperty(PropertyAngle); set => SetProperty(PropertyAngle, value); }

    public int PropertyCount => properties.Count;

    /// <summary>
    /// The getter builds a new array, and the setter replaces all measures. Null leaves none, and
    /// of two entries with the same key the last one wins.
    /// </summary>
    [Authored]
    private Property[]? SerializedProperties
    {
        get => [.. properties.Select(property => new Property { Key = property.Key, Value = property.Value })];
        set
        {
            properties.Clear();
            foreach (var property in value ?? [])
                properties[property.Key] = property.Value;
        }
    }

    public static SkeletalAvatarItemModel CreateFromItemRelation(VYXItemRelation relation)
    {
        var item = new SkeletalAvatarItemModel();
        item.FromItemRelation(relation);
        return item;
    }

    public void FromItemRelation(VYXItemRelation relation)
    {
        ObjectId = relation.ItemId;
        GraphicsKey = relation.Asset;
        InventoryId = relation.InventoryId;
        // Skin and nail items carry their colour in a property of their own, so it becomes a list
        // of one; other relations have their colour list copied.
        Colors = relation switch
        {
            IVyxAvatarSkinColorItem skin => [skin.SkinColor],
            IVyxAvatarNailColorItem nails => [nails.NailColor],
            _ => [.. relation.Colors],
        };
        if (relation is IVyxAvatarItemModel worn)
            (Types, TagsIds) = ([.. worn.Types], [.. worn.TagIds]);

        // Needs the Types set above. A nose of size 1.2 first gets Size 0 and then 1.2 below,
        // while a measure that the relation lacks stays 0.
        SetDefaultProperties();
        if (relation is IAdjustableContentWithSize sized)
            Size = sized.Size;
        if (relation is IAdjustableContentWithSpacing spaced)
            Spacing = spaced.Spacing;
        if (relation is IAdjustableContentWithAngle angled)
            Angle = angled.Angle;
    }

    public void CopyFromBase(AvatarItemModel source)
    {
        ObjectId = source.ObjectId;
        InventoryId = source.InventoryId;
        GraphicsKey = source.GraphicsKey;
        Colors = source.Colors;
        Type = source.Type;
        if (source is AvatarPropertyItemModel { PropertyType: { } type })
            Types = [type];
    }

    /// <summary>
    /// SerializedProperties passes through a new array into the clone's own dictionary, so later
    /// changes of a measure do not affect the source. The Types and TagsIds arrays are shared, and
    /// Updated handlers are not copied.
    /// </summary>
    public SkeletalAvatarItemModel Clone() => new(this) { Types = Types, TagsIds = TagsIds, SerializedProperties = SerializedProperties };

    public void SetProperty(string key, float value)
    {
        properties[key] = value;
        Updated?.Invoke(this);
    }

    public float GetProperty(string key) => properties.GetValueOrDefault(key);

    public void SetDefaultProperties() => SetMeasures(0f);

    /// <summary>
    /// Any stored measure, even a 0, keeps the item as it is. Without one, face parts get 0.5
    /// instead of the 0 of SetDefaultProperties.
    /// </summary>
    public void UseBackupPropertiesIfNeeded()
    {
        if (PropertyCount > 0)
            return;

        Report.Error("[Avatar] No Property settings, using default...");
        SetMeasures(BackupValue);
    }

    /// <summary>
    /// Compares the exact text, including case; an item without Types has no type.
    /// </summary>
    public bool HasType(string type) => Types?.Contains(type) == true;

    public bool HasAnyType(IEnumerable<string>? types) => types?.Any(HasType) == true;

    public bool HasTagId(string tagId) => TagsIds?.Contains(tagId) == true;

    /// <summary>
    /// Eyes get three entries, a nose or mouth only Size, and other types none. Each entry raises
    /// Updated once.
    /// </summary>
    private void SetMeasures(float value)
    {
        if (HasAnyType([TypeEyes, TypeNose, TypeMouth]))
            Size = value;
        if (HasType(TypeEyes))
            (Spacing, Angle) = (value, value);
    }

    public sealed class Property
    {
        public string Key { get; set; } = "";

        public float Value { get; set; }
    }
}
