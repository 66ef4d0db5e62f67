using System.ComponentModel;

namespace Zephra.Shops;

/// <summary>Something for sale. Everybody holds the same object, which a newer catalogue changes in place.</summary>
public interface IPackage : INotifyPropertyChanged
{
    /// <summary>One of <see cref="PackageId"/>.</summary>
    string Id { get; }

    string? Name { get; }

    /// <summary>The price as it is shown.</summary>
    string? Cost { get; }

    Contents Contents { get; }

    Sale Sale { get; }

    /// <summary>Ends when the page or the store has opened. What was bought is announced later, by the backend.</summary>
    Task Purchase(CancellationToken ct);

    Task PurchaseAnonymous(CancellationToken ct);
}
