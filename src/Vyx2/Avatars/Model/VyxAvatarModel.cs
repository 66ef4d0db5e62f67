using Newtonsoft.Json;
using Vyx2.Core;
using Vyx2.Shops;
using Zephra.Avatars;
using Zephra.Creations;

namespace Vyx2.Avatars;

/// <summary>An avatar: its gender, its colours and the items that it wears. Changes can be undone one by one.</summary>
[ZephraSerializable("Avatar")]
public sealed partial class VyxAvatarModel : CollectionModelBase<IVyxAvatarItemModel>
{
    private static readonly StaticState<VyxAvatarModel?> Current = new(() => null);

    private readonly ActionCommandInvoker history = new();

    public event Action<VyxAvatarModel>? GenderChanged;

    /// <summary>Raised when the colour of the skin or of the nails has changed.</summary>
    public event Action<VyxAvatarModel>? SkinColorChanged;

    /// <summary>The avatar that the player is dressing. Shops mark its items as used.</summary>
    public static VyxAvatarModel? Active => Current.Value;

    public bool IsActive => Active == this;

    /// <summary>Whether the items come from the player's inventory. If not, they are stored copies.</summary>
    public bool InventoryCompleted { get; set; }

    /// <summary>"Girl" or "Boy".</summary>
    [JsonProperty("gender", NullValueHandling = NullValueHandling.Ignore)]
    public string Gender
    {
        get;
        set
        {
            if (value == field)
                return;

            field = value;
            GenderChanged?.Invoke(this);
        }
    } = AvatarContentConstants.GenderGirl;

    public IVyxAvatarSkinColorItem? SkinColorItem { get; set => SetColorItem(ref field, value); }

    public IVyxAvatarNailColorItem? NailColorItem { get; set => SetColorItem(ref field, value); }

    public Color SkinColor => SkinColorItem?.SkinColor ?? AvatarContentConstants.SkinColorDefault;

    public Color NailColor => NailColorItem?.NailColor ?? SkinColor;

    /// <summary>Returns the worn items, followed by the skin colour and the nail colour.</summary>
    public List<IVyxAvatarItemModel> GetAllItems() =>
        [.. Items, .. new IVyxAvatarItemModel?[] { SkinColorItem, NailColorItem }.OfType<IVyxAvatarItemModel>()];

    public IVyxAvatarItemModel? GetItemByType(string type) => GetAllItems().Find(item => item.HasType(type));

    public IVyxAvatarItemModel? GetItemByTypes(IEnumerable<string> types) => GetAllItems().Find(item => item.HasAnyType(types));

    public IVyxAvatarItemModel[] GetItemsByTypes(IEnumerable<string> types) => GetItemsWithTypes(types);

    public IVyxAvatarItemModel[] GetItemsWithTypes(IEnumerable<string> types) => [.. GetAllItems().Where(item => item.HasAnyType(types))];

    public bool ContainsItem(IVyxAvatarItemModel item) => base.Contains(item);

    public override bool Contains(IVyxAvatarItemModel item) => item == NailColorItem || base.Contains(item);

    /// <summary>Puts the item on, and takes off all items that share a type with it.</summary>
    public override void AddItem(IVyxAvatarItemModel? item)
    {
        switch (item)
        {
            case IVyxAvatarSkinColorItem skin:
                history.ExecuteCommand(Change(SkinColorItem, skin, value => SkinColorItem = value));
                break;
            case IVyxAvatarNailColorItem nails:
                history.ExecuteCommand(Change(NailColorItem, nails, value => NailColorItem = value));
                break;
            case not null when !ContainsItem(item):
                history.ExecuteCommand(
                [
                    new ActionCommand<IVyxAvatarItemModel[]>(RemoveItems, AddItems, GetItemsWithTypes(item.Types)),
                    new ActionCommand<IVyxAvatarItemModel>(base.AddItem, TakeOff, item),
                ]);
                if (IsActive)
                    item.IsUsed = true;
                break;
        }
    }

    /// <summary>Takes the item off. Returns true even if the item was not worn.</summary>
    public override bool RemoveItem(IVyxAvatarItemModel? item)
    {
        if (item is null)
            return true;

        // Undo must bring back only what was really removed, and nothing if the item was not worn.
        Action<IVyxAvatarItemModel>? putBack = ContainsItem(item) ? base.AddItem
            : item is IVyxAvatarNailColorItem && NailColorItem is { } nails ? _ => NailColorItem = nails
            : null;
        history.ExecuteCommand(new ActionCommand<IVyxAvatarItemModel>(TakeOff, putBack, item));
        return true;
    }

    public override void Clear()
    {
        base.Clear();
        (SkinColorItem, NailColorItem) = (null, null);
    }

    public IVyxAvatarItemModel[] RemoveTypes(IEnumerable<string> types)
    {
        var removed = GetItemsByTypes(types);
        foreach (var item in removed)
            RemoveItem(item);
        return removed;
    }

    public void RemoveTypesAndAddItems(IEnumerable<string> typesToRemove, IEnumerable<IVyxAvatarItemModel> itemsToWear)
    {
        RemoveTypes(typesToRemove);
        foreach (var item in itemsToWear)
            AddItem(item);
    }

    public void ReplaceItemWithDefault(IVyxAvatarItemModel? defaultItem, string itemType)
    {
        RemoveItem(GetItemByType(itemType));
        AddItem(defaultItem);
    }

    /// <summary>Takes the items off. This cannot be undone.</summary>
    public void RemoveItems(IEnumerable<IVyxAvatarItemModel> items)
    {
        foreach (var item in items.ToArray())
            TakeOff(item);
    }

    /// <summary>Puts the items on without taking others off. This cannot be undone.</summary>
    public void AddItems(IEnumerable<IVyxAvatarItemModel> items)
    {
        foreach (var item in items.ToArray())
            base.AddItem(item);
    }

    /// <summary>Whether the avatar wears items that the player owns, or that are free, and that the other outfit lacks.</summary>
    public bool HasOwnThingsBeyond(VyxAvatarModel other) =>
        GetAllItems().Except(other.GetAllItems()).Any(item => item is VYXItemRelation thing && thing.IsOwnedOrFree());

    public void RemoveUnOwnedItems() =>
        RemoveItems(GetAllItems().Where(item => item is VYXItemRelation thing && thing.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false)));

    public bool CanUndo() => history.CanUndo();

    public void Undo() => history.Undo();

    public void ClearUndoHistory() => history.Clear();

    public void Activate()
    {
        if (IsActive)
            return;

        Active?.Deactivate();
        Current.Value = this;
        foreach (var item in GetAllItems())
            item.IsUsed = true;
    }

    public void Deactivate()
    {
        if (!IsActive)
            return;

        Current.Value = null;
        foreach (var item in GetAllItems())
            Release(item);
    }

    /// <summary>Returns a copy that wears the same item objects. Undo on the copy would take them off again.</summary>
    public VyxAvatarModel Clone()
    {
        var clone = new VyxAvatarModel { Gender = Gender, SkinColorItem = SkinColorItem, NailColorItem = NailColorItem };
        foreach (var item in Items)
            clone.AddItem(item);
        return clone;
    }

    private static ActionCommand<T?> Change<T>(T? before, T after, Action<T?> set) => new(_ => set(after), set, before);

    private static void Release(IVyxAvatarItemModel item)
    {
        item.IsUsed = false;
        if (item.IsSelected)
            Selection.Item = null;
    }

    private void TakeOff(IVyxAvatarItemModel item)
    {
        if (IsActive)
            Release(item);
        if (base.RemoveItem(item))
            return;

        if (item is IVyxAvatarNailColorItem && NailColorItem is not null)
            NailColorItem = null;
        else if (!string.IsNullOrEmpty(item.InventoryId))
            RemoveItem(Items.Find(worn => worn.IsUsed && worn.InventoryId == item.InventoryId));
    }

    private void SetColorItem<T>(ref T? stored, T? value)
        where T : class, IVyxAvatarItemModel
    {
        if (value == stored)
            return;

        if (IsActive && stored is not null)
            stored.IsUsed = false;
        stored = value;
        if (IsActive && value is not null)
            value.IsUsed = true;
        SkinColorChanged?.Invoke(this);
    }
}
