using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Vyx2.Account;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>A player's best friends and his sweetheart, and the open requests for such relationships between him and the user.</summary>
public sealed partial class FriendLabelInfo
{
    /// <summary>The user's open requests, the oldest first. They are those to this player; if this player is the user himself, all of them.</summary>
    public LabelRequest[] Outgoing { get; init; } = [];

    /// <summary>The open requests from this player to the user; none if this player is the user himself.</summary>
    public LabelRequest[] Incoming { get; init; } = [];

    /// <summary>The player's best friends, the oldest friendship first.</summary>
    public LabelActive[] BestFriends { get; init; } = [];

    public LabelActive[] SweetHearts { get; init; } = [];

    /// <summary>Loads the data from the server. Nothing is cached.</summary>
    public static async Task<FriendLabelInfo> GetFriendLabelInfo(Profile profile, CancellationToken ct)
    {
        var (service, isOwn) = (Services.ProfileRelationshipService, profile.Id == Current.Profile?.Id);
        var labeled = service.GetRelationshipsWithLabel(profile.Id!, ct);
        var incoming = isOwn ? Task.FromResult<LabelRequest[]>([]) : service.GetLabelRequestsBetweenOtherAndMe(profile.Id!, ct);
        var outgoing = isOwn ? service.GetMyOutgoingLabels(ct) : service.GetLabelRequestsBetweenMeAndOther(profile.Id!, ct);
        await Task.WhenAll(labeled, incoming, outgoing);

        var byDate = Comparer<LabelRelationship>.Create(SortByCreationDate);
        return new FriendLabelInfo
        {
            Outgoing = [.. (await outgoing).Order<LabelRequest>(byDate)],
            Incoming = await incoming,
            BestFriends = [.. LabelActive.CreateFromChosenFriends(await labeled, FriendLabels.BestFriends).Order<LabelActive>(byDate)],
            SweetHearts = [.. LabelActive.CreateFromChosenFriends(await labeled, FriendLabels.SweetHearts)],
        };
    }

    public static int MaxSlotsOfType(string? type) => type switch
    {
        FriendLabels.BestFriends => 5,
        FriendLabels.SweetHearts => 1,
        _ => 0,
    };

    /// <summary>Whether the user has a free place for another relationship of this kind.</summary>
    public static async Task<bool> HasSlots(string? type, CancellationToken ct) =>
        (await GetFriendLabelInfo(Current.Profile!, ct)).SlotsFilled(type) < MaxSlotsOfType(type);

    public static int SortByCreationDate(LabelRelationship x, LabelRelationship y) =>
        DateTimeOffset.Parse(x.Created ?? "", CultureInfo.InvariantCulture).CompareTo(DateTimeOffset.Parse(y.Created ?? "", CultureInfo.InvariantCulture));

    /// <summary>Returns the number of occupied places. Open requests of the user occupy a place too.</summary>
    public int SlotsFilled(string? type) =>
        MaxSlotsOfType(type) == 0 ? 0 : ActiveOfType(type).Length + Outgoing.Count(request => request.LabelResourceIdentifier == type);

    public LabelActive[] ActiveOfType(string? type) => type switch
    {
        FriendLabels.BestFriends => BestFriends,
        FriendLabels.SweetHearts => SweetHearts,
        _ => [],
    };

    public bool HasConnection(LabelActive[]? labels, string? profileId) => labels?.Any(label => label.ProfileId == profileId) == true;

    public bool HasIncomingConnection(LabelRequest[] requests, string? type, [NotNullWhen(true)] out LabelRequest? request) =>
        (request = requests.FirstOrDefault(open => open.LabelResourceIdentifier == type)) is not null;

    public bool HasOutgoingConnection(LabelRequest[] requests, string? type, [NotNullWhen(true)] out LabelRequest? request) =>
        HasIncomingConnection(requests, type, out request);
}
