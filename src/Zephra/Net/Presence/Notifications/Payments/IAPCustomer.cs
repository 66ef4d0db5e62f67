/*
 * Holds the buyer's identity, address and account data as the Customer part of a payment
 * notification. It has no logic, and a value that the JSON leaves out stays null.
 */
namespace Zephra.Net;

public sealed class IAPCustomer
{
    public string? ActorId { get; set; }

    public string? ActorName { get; set; }

    public string? LoginId { get; set; }

    public string? ProfileId { get; set; }

    public string? FirstName { get; set; }

    public string? LastName { get; set; }

    public string? Email { get; set; }

    public string? Street { get; set; }

    public string? Zip { get; set; }

    public string? City { get; set; }

    public string? Country { get; set; }

    /// <summary>
    /// Separate from Country, so the two can differ.
    /// </summary>
    public string? CountryGeoLocated { get; set; }

    public string? Version { get; set; }

    public long? RealmReference { get; set; }

    public DateTimeOffset? CreationTime { get; set; }
}
