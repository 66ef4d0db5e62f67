namespace Zephra.Core;

/// <summary>Who plays, as far as requests, connections and reports have to know. <c>DataModels.Find&lt;IPlayer&gt;()</c> gives him.</summary>
public interface IPlayer
{
    /// <summary>Of his profile. Null until he has one, as are the next three.</summary>
    string? Id { get; }

    string? Name { get; }

    string? Country { get; }

    /// <summary>Language and country, as in "en-GB".</summary>
    string? Culture { get; }

    /// <summary>Tells analytics which events belong together; each look at it keeps it alive.</summary>
    string SessionId { get; }

    string? PreviousSessionId { get; }

    /// <summary>What authorises his requests.</summary>
    string? AccessToken { get; }

    bool IsLoggedIn();

    /// <summary>Gets him a new access token where the old one has expired. Whether requests may go out in his name.</summary>
    Task<bool> RenewAccess(CancellationToken ct);

    /// <summary>A server has refused this access token, so it is renewed before its time. Nothing happens if he has another one by now.</summary>
    void DistrustToken(string token);
}
