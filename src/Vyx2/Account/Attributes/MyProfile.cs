using Vyx2.Avatars;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Account;

/// <summary>Keeps the attributes of the signed-in player, and saves them.</summary>
public sealed class MyProfile
{
    private static readonly StaticState<MyProfile> Current = new(() => new MyProfile());

    private SimpleLock saving = new();

    /// <summary>The attributes as the service last had them, by what this machine knows.</summary>
    private Dictionary<string, object?> stored = [];

    private MyProfile()
    {
    }

    public static MyProfile Instance => Current.Value;

    /// <summary>Whether the attributes of the signed-in player have been loaded.</summary>
    public bool HasAttributes { get; private set; }

    /// <summary>
    /// After a change of player these are the last player's attributes until the new ones have been loaded; see <see
    /// cref="HasAttributes"/>.
    /// </summary>
    public VYX2ProfileAttributes? Attributes { get; private set; }

    /// <summary>Whether the service has all attributes as they are here.</summary>
    public bool IsSaved => FindChanges(Attributes!.GenerateAdditionalData(), stored).Count == 0;

    public void FollowOtherMachines() =>
        EventBus.Instance.BindToEvent<NewsMissedEvent>(missed => CatchUp(missed.Session).Detach("What was changed on another machine is not seen here"));

    public void SetUserData(VYX2ProfileAttributes attributes)
    {
        Attributes = attributes;
        HasAttributes = true;
        stored = new(attributes.GenerateAdditionalData());
    }

    public void Reset() => HasAttributes = false;

    /// <summary>Lets the next save go out at once. Those before it may take longer than the player stays signed in, and without him nothing is saved.</summary>
    public void SkipTheQueue() => saving = new SimpleLock();

    /// <summary>
    /// Saves the attributes after all earlier saves, since one that arrives late or has to be sent again could undo this one. Gives what the
    /// service has saved.
    /// </summary>
    /// <exception cref="ServiceException">The attributes were not saved.</exception>
    public async Task<ProfileAttributes> SaveAttributesAdditionalData(CancellationToken token)
    {
        using var held = await saving.Hold(token);
        return HasAttributes ? await Save(token) : throw new OperationCanceledException("The player has signed out.");
    }

    /// <summary>Sets an attribute that contains the id of a creation, and saves it. If that fails, the former id is set again.</summary>
    /// <param name="former">The id that the attribute has until now.</param>
    /// <param name="creationId">The new id.</param>
    public async Task SaveChange(string? former, string? creationId, Action<VYX2ProfileAttributes, string?> set, CancellationToken token)
    {
        set(Attributes!, creationId);
        try
        {
            await SaveAttributesAdditionalData(token);
        }
        catch (ServiceException)
        {
            set(Attributes!, former);
            throw;
        }
    }

    public void SaveProfileAttributes() => SaveChanges().Detach("The player's attributes were not saved");

    private async Task SaveChanges()
    {
        using var held = await saving.Hold();
        if (HasAttributes && !IsSaved)
            await Save(CancellationToken.None);
    }

    /// <summary>Saves only the attributes that the player has changed here, since he may have changed others on another machine.</summary>
    private async Task<ProfileAttributes> Save(CancellationToken token)
    {
        var (ownId, sent) = (Attributes!.ProfileId!, Attributes.GenerateAdditionalData());
        var changed = FindChanges(sent, stored);
        var saved = await Services.ProfileService.UpdateProfileAttributesAdditionalData(ownId, sent, changed).Send(token);
        if (Attributes.ProfileId == ownId)
            stored = Take(changed, sent, stored);
        return saved;
    }

    /// <summary>Loads the attributes again after a lost connection, since the player may have changed some on another machine meanwhile.</summary>
    private async Task CatchUp(CancellationToken token)
    {
        if (!HasAttributes || Attributes?.ProfileId is not { } ownId)
            return;

        var (formerLooks, known) = (DataModels.Get<UserSession>().Profile?.SnapshotSource, stored);
        var present = await Retry.UntilAnswered(() => new GetProfileAttributesRequest(ownId).TrySend(token), token);
        if (!HasAttributes || Attributes?.ProfileId != ownId)
            return;

        Merge(new VYX2ProfileAttributes(present), known);
        await CatchUpWithLooks(formerLooks, ownId, token);
    }

    /// <summary>
    /// Takes over the loaded attributes, but keeps the player's place in the room and everything that was changed on this machine,
    /// even if it was saved during the request.
    /// </summary>
    private void Merge(VYX2ProfileAttributes present, Dictionary<string, object?> known)
    {
        var (own, found) = (Attributes!.GenerateAdditionalData(), present.GenerateAdditionalData());
        present.AdditionalData = Take(FindChanges(own, known), own, found);
        var place = Attributes.ChatRoomPositionData;
        SetUserData(new VYX2ProfileAttributes(present));
        Attributes.SetChatroomPositionData(place);
        stored = found;
    }

    private static List<string> FindChanges(Dictionary<string, object?> own, Dictionary<string, object?> known) =>
        [.. own.Keys.Union(known.Keys).Where(key => !Equals(own.GetValueOrDefault(key), known.GetValueOrDefault(key)))];

    private static Dictionary<string, object?> Take(List<string> keys, Dictionary<string, object?> from, Dictionary<string, object?> into)
    {
        var result = new Dictionary<string, object?>(into);
        foreach (var key in keys)
        {
            result.Remove(key);
            if (from.TryGetValue(key, out var value))
                result[key] = value;
        }

        return result;
    }

    private static async Task CatchUpWithLooks((string? Full, string? Face)? former, string ownId, CancellationToken token)
    {
        if (await Managers.ProfileManager.UpdateProfileData(ownId, token) is not { } own || own.SnapshotSource == former)
            return;

        (own.ModelResourcePathRaw, own.ModelResourcePathJson) = (null, null);
        AvatarModelHelper.ClearCache(ownId);
    }
}
