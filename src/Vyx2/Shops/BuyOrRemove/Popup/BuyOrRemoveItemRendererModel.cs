namespace Vyx2.Shops;

/// <summary>One row of the <see cref="BuyOrRemovePopup"/>.</summary>
public sealed class BuyOrRemoveItemRendererModel(VYXItemRelation itemRelation, bool canBeRemoved) : ObservableObject
{
    public event Action<BuyOrRemoveItemRendererModel>? ItemRemoved;

    public event Action<BuyOrRemoveItemRendererModel>? ItemReadded;

    public event Action<BuyOrRemoveItemRendererModel>? BuyButtonClicked;

    /// <summary>The shop's item; after a purchase, the player's own copy.</summary>
    public VYXItemRelation ItemRelation { get; set => SetField(ref field, value); } = itemRelation;

    /// <summary>Whether the item can be removed even if the player owns it.</summary>
    public bool CanBeRemoved { get; } = canBeRemoved;

    public bool IsRemoved
    {
        get;
        set
        {
            if (value == field)
                return;

            SetField(ref field, value);
            (value ? ItemRemoved : ItemReadded)?.Invoke(this);
        }
    }

    public bool IsToBePaid => !IsRemoved && ItemRelation.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false);

    public void Buy() => BuyButtonClicked?.Invoke(this);
}
