/*
 * Keeps the worn items of an old avatar in TempItems, an array that is replaced, not edited, when
 * items come or go. AddItem is the main way in: it wraps plain items, passes face measures on to
 * the worn face part, and otherwise takes off whatever shares a type with the new item. The base
 * class's list is kept in step through the base calls and emptied before storing. Changes inside a
 * worn item come back through its Updated event and are passed on as AdjustableFacepartsChanged.
 */
using System.Numerics;
using Zephra.Avatars;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Avatars;

/// <summary>An avatar in the format of old creations. <see cref="AvatarModelHelper.ConvertToNewModel"/> converts it to the current format.</summary>
public sealed class SkeletalAvatarModel : AvatarModel
{
    /// <summary>
    /// A limit for the squared distance, so colour vectors less than about 0.00001 apart count as
    /// the same.
    /// </summary>
    private const float SameSquaredColor = 9.99999944e-11f;

    /// <summary>
    /// Items of these types are never worn. AddItem hands them to HandleLegacyProperties, which
    /// copies their number to a face part.
    /// </summary>
    private static readonly string[] PropertyTypes =
        [AvatarPropertyEyesSize, AvatarPropertyEyesSpacing, AvatarPropertyEyesAngle, AvatarPropertyNoseSize, AvatarPropertyMouthSize];

    [Authored]
    private string? gender;

    public event EventHandler? SkinColorChanged;

    public event Action<SkeletalAvatarModel>? GenderChanged;

    public event EventHandler? AdjustableFacepartsChanged;

    public event EventHandler? ItemEquippedOrUpdated;

    /// <summary>
    /// Raised only through OnItemUnequipped; RemoveItem raises ItemsUnequipped instead, with the
    /// removed item.
    /// </summary>
    public event EventHandler? ItemUnequipped;

    public event EventHandler? PropertyEquippedOrUpdated;

    public event Action<SkeletalAvatarItemModel>? ItemsUnequipped;

    /// <summary>The items that the avatar wears. Only this list is stored, not the one of the base class.</summary>
    public SkeletalAvatarItemModel[] TempItems
    {
        get;
        set
        {
            // Handlers are detached from the old items first, so an item that is in both arrays
            // ends up with exactly one. Editing the array in place would bypass this.
            foreach (var item in field)
                item.Updated -= OnItemUpdated;
            field = value ?? [];
            foreach (var item in field)
                item.Updated += OnItemUpdated;
        }
    } = [];

    [NotAuthored]
    public string Gender
    {
        get
        {
            // A missing gender is reported once and then kept as "Girl" in the field, without
            // raising GenderChanged.
            if (!string.IsNullOrEmpty(gender))
                return gender;

            Report.Error("[Avatar] No gender, setting gender girl...");
            return gender = GenderGirl;
        }
        set
        {
            gender = value;
            GenderChanged?.Invoke(this);
        }
    }

    /// <summary>
    /// Reading this can change the avatar: if no skin item has a colour, a default one is added,
    /// with the events of AddItem. The next read then finds that item.
    /// </summary>
    public Color SkinColor
    {
        get
        {
            if (GetItemByType(AvatarPropertySkinColor) is { Colors: [var color, ..] })
                return color;

            Report.Error("[Avatar] No skin color, using default...");
            AddItem(new SkeletalAvatarItemModel { ObjectId = AvatarPropertySkinColor, Types = [AvatarPropertySkinColor], Colors = [SkinColorDefault] });
            return SkinColorDefault;
        }
    }

    /// <summary>
    /// Compares the colours in order by their hex text; null equals an empty list.
    /// </summary>
    public static bool IsSameColors(IReadOnlyList<Color>? first, IReadOnlyList<Color>? second) =>
        (first ?? []).Select(color => color.ToHex()).SequenceEqual((second ?? []).Select(color => color.ToHex()));

    public SkeletalAvatarModel Clone()
    {
        // Sets the gender field directly, which skips the missing-gender fallback. Assigning
        // TempItems subscribes the clone to its own copies of the items.
        var clone = new SkeletalAvatarModel { gender = gender, TempItems = [.. TempItems.Select(item => item.Clone())] };
        clone.ShareItemsOf(this);
        return clone;
    }

    public override void AddItem(AvatarItemModel? item)
    {
        if (item is null)
            return;

        var wearable = item as SkeletalAvatarItemModel ?? new SkeletalAvatarItemModel(item);
        if (wearable.HasAnyType(PropertyTypes))
        {
            HandleLegacyProperties(wearable);
            return;
        }

        wearable.UseBackupPropertiesIfNeeded();
        // Only the very object that is already worn stops here. Another object with the same id
        // goes on and replaces the worn one if they share a type.
        if (GetWornItem(wearable) == wearable)
            return;

        // The matches are a separate array, so RemoveItem can replace TempItems during the loop.
        // An item with the types top and jacket takes off both a worn top and a worn jacket.
        foreach (var replaced in GetItemsByTypes(wearable.Types))
            RemoveItem(replaced);
        // The list is updated before the events below, so their handlers already see the new item.
        TempItems = [.. TempItems, wearable];
        base.AddItem(wearable);
        if (wearable.HasType(AvatarPropertySkinColor))
            SkinColorChanged?.Invoke(this, EventArgs.Empty);
        OnItemEquippedOrUpdated();
    }

    public override void RemoveItem(AvatarItemModel? item)
    {
        // Looks for the object itself first and then for a match by id, so a copy of a worn item
        // removes the worn one. If nothing matches, no event is raised.
        if (item is null || (Array.Find(TempItems, known => known == item) ?? GetWornItem(item)) is not { } worn)
            return;

        TempItems = [.. TempItems.Where(known => known != worn)];
        base.RemoveItem(worn);
        ItemsUnequipped?.Invoke(worn);
    }

    /// <summary>
    /// Takes items off from the last to the first, each with its own event. The skin colour goes
    /// too, so the next read of SkinColor adds the default.
    /// </summary>
    public override void RemoveAllItems()
    {
        foreach (var item in Enumerable.Reverse(TempItems))
            RemoveItem(item);
    }

    /// <summary>Returns the worn item that matches the given one. Owned items are compared by inventory id, others by object id.</summary>
    public SkeletalAvatarItemModel? GetWornItem(AvatarItemModel item) => !string.IsNullOrEmpty(item.InventoryId)
        ? GetItemByInventoryId(item.InventoryId)
        : GetItemByObjectId(item.ObjectId) is { InventoryId: null or "" } unowned ? unowned : null;

    public bool IsWearingItem(AvatarItemModel item) => GetWornItem(item) is not null;

    /// <summary>
    /// True for a bought item that is not matched by id while something with the same graphics and
    /// colours is worn, such as the shop's copy that was tried on before buying.
    /// </summary>
    public bool IsWearingUnownedItem(AvatarItemModel boughtItem) =>
        !IsWearingItem(boughtItem) && GetItemByGraphicsKey(boughtItem.GraphicsKey) is { } worn && IsSameColors(worn.Colors, boughtItem.Colors);

    /// <summary>
    /// Expects an id that is not empty, which GetWornItem checks first; null would match the first
    /// item whose InventoryId is null.
    /// </summary>
    public SkeletalAvatarItemModel? GetItemByInventoryId(string? id) => Array.Find(TempItems, item => item.InventoryId == id);

    /// <summary>
    /// An empty id finds nothing, so items without an object id never match each other.
    /// </summary>
    public SkeletalAvatarItemModel? GetItemByObjectId(string? id) => Array.Find(TempItems, item => id is { Length: > 0 } && item.ObjectId == id);

    public override SkeletalAvatarItemModel? GetItemByGraphicsKey(string? key) =>
        Array.Find(TempItems, item => key is { Length: > 0 } && item.GraphicsKey == key);

    public override SkeletalAvatarItemModel? GetItemByType(string type) => GetItemByTypes([type]);

    public SkeletalAvatarItemModel? GetItemByTypes(IEnumerable<string>? types) => Array.Find(TempItems, item => item.HasAnyType(types));

    public SkeletalAvatarItemModel[] GetItemsByTypes(IEnumerable<string>? types) => Array.FindAll(TempItems, item => item.HasAnyType(types));

    public override int GetItemCount() => TempItems.Length;

    /// <summary>
    /// The action may add or remove items, because that replaces the array; the loop goes on over
    /// the old one.
    /// </summary>
    public override void IterateAllItems(Action<AvatarModel, AvatarItemModel> action) => Array.ForEach(TempItems, item => action(this, item));

    public void UpdateItem(AvatarItemModel existing, AvatarItemModel updated)
    {
        existing.ObjectId = updated.ObjectId;
        var (before, after) = (existing.Colors ?? [], updated.Colors ?? []);
        // The counts are compared first because Zip stops at the shorter list, which would hide an
        // added or removed colour.
        if (before.Count != after.Count || before.Zip(after).Any(pair => Vector4.DistanceSquared(pair.First.ToVector(), pair.Second.ToVector()) >= SameSquaredColor))
            SetItemColor(existing.GraphicsKey, updated.Colors);
    }

    public override void Serialize()
    {
        // Emptied first so that the base class does not store the worn items a second time.
        GetItemModels().Clear();
        base.Serialize();
    }

    public void OnItemEquippedOrUpdated() => ItemEquippedOrUpdated?.Invoke(this, EventArgs.Empty);

    public void UpdateAdjustableFaceParts() => AdjustableFacepartsChanged?.Invoke(this, EventArgs.Empty);

    public void OnPropertyEquippedOrUpdated() => PropertyEquippedOrUpdated?.Invoke(this, EventArgs.Empty);

    public void OnItemUnequipped() => ItemUnequipped?.Invoke(this, EventArgs.Empty);

    private void OnItemUpdated(SkeletalAvatarItemModel item) => UpdateAdjustableFaceParts();

    private void HandleLegacyProperties(SkeletalAvatarItemModel property)
    {
        Log.Info("Handling legacy property, please update source to not use properties anymore.");
        // Types cannot be null here, since AddItem has already found one of PropertyTypes in it.
        // An item with several of these types is handled once for each.
        foreach (var type in property.Types!.Where(PropertyTypes.Contains))
        {
            // The same measure name is used to read and to write: an EyesAngle item with Angle 0.3
            // sets Angle to 0.3 on the worn eyes. The last case can only be the mouth size, as the
            // filter lets no other type through.
            var (part, measure) = type switch
            {
                AvatarPropertyEyesSpacing => (TypeEyes, PropertySpacing),
                AvatarPropertyEyesAngle => (TypeEyes, PropertyAngle),
                AvatarPropertyEyesSize => (TypeEyes, PropertySize),
                AvatarPropertyNoseSize => (TypeNose, PropertySize),
                _ => (TypeMouth, PropertySize),
            };

            // A face part that is worn reports the change itself.
            if (GetItemByType(part) is { } worn)
                worn.SetProperty(measure, property.GetProperty(measure));
            else
                UpdateAdjustableFaceParts();
        }
    }
}
