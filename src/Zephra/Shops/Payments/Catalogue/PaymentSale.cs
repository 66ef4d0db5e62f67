/*
 * Holds the sale's name and type as observable values, which PaymentsRepository sets from the
 * offers or resets.
 */
namespace Zephra.Shops;

/// <summary>The current sale, if any package is on sale.</summary>
public sealed class PaymentSale : ObservableObject
{
    public string? Name { get; set => SetField(ref field, value); }

    public SaleType SaleType
    {
        get;
        set
        {
            // HasAnySale is computed from this value, so its observers need a notification of
            // their own.
            if (SetField(ref field, value))
                OnPropertyChanged(nameof(HasAnySale));
        }
    }

    public bool HasAnySale => (SaleType & (SaleType.PriceSale | SaleType.ResourcesSale)) != 0;

    public void Reset() => (Name, SaleType) = (null, SaleType.None);
}
