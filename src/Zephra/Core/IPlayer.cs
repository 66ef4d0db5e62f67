namespace Zephra.Core;

/// <summary>The player, as far as requests, connections and reports need him. <c>DataModels.Find&lt;IPlayer&gt;()</c> returns him.</summary>
public interface IPlayer
{
    /// <summary>The id of the player's profile. Null until he has a profile; so are the next three.</summary>
    string? Id { get; }

    string? Name { get; }

    string? Country { get; }

    /// <summary>Language and country, such as "en-GB".</summary>
    string? Culture { get; }

    /// <summary>Tells analytics which events belong together. Every access keeps the session alive.</summary>
    string SessionId { get; }

    string? PreviousSessionId { get; }

    /// <summary>The token that authorises the player's requests.</summary>
    string? AccessToken { get; }

    /// <summary>Cancelled when the player signs out.</summary>
    CancellationToken CancellationToken { get; }

    bool IsLoggedIn();

    /// <summary>Renews the access token if it has expired. Returns whether requests can be sent in the player's name.</summary>
    Task<bool> RenewAccess(CancellationToken ct);

    /// <summary>Tells that a server has refused an access token, so that it is renewed early. Has no effect if there is a newer token.</summary>
    void DistrustToken(string token);
}
