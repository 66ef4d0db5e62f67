using System.ComponentModel;

namespace Zephra.Shops;

/// <summary>A package for real money. All screens share one object per package; it is updated when the offers are reloaded.</summary>
public interface IPackage : INotifyPropertyChanged
{
    /// <summary>The product's id; one of <see cref="PackageId"/>.</summary>
    string Id { get; }

    string? Name { get; }

    /// <summary>The price as text, with its currency.</summary>
    string? Cost { get; }

    Contents Contents { get; }

    Sale Sale { get; }

    /// <summary>Opens the payment page or the store, and ends when it is open. The backend reports later what was bought.</summary>
    Task Purchase(CancellationToken ct);

    Task PurchaseAnonymous(CancellationToken ct);
}
