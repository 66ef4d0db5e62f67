using Vyx2.Avatars;
using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Account;

/// <summary>Holds the attributes of the player who is signed in, and saves them.</summary>
public sealed class MyProfile
{
    private static readonly StaticState<MyProfile> Current = new(() => new MyProfile());

    private const double SecondsBetweenAttempts = 2;

    private CancellationTokenSource? saving;

    /// <summary>What the service has, as far as this machine knows.</summary>
    private Dictionary<string, object?> stored = [];

    private MyProfile()
    {
    }

    public static MyProfile Instance => Current.Value;

    /// <summary>False until the attributes of the player who is signed in have come.</summary>
    public bool HasAttributes { get; private set; }

    /// <summary>Those of the last player stay until the next one's have come.</summary>
    public VYX2ProfileAttributes? Attributes { get; private set; }

    public void FollowOtherMachines() =>
        EventBus.Instance.BindToEvent<NewsMissedEvent>(missed => CatchUp(missed.Session).Detach("What was changed on another machine is not seen here"));

    public void SetUserData(VYX2ProfileAttributes attributes)
    {
        Attributes = attributes;
        HasAttributes = true;
        stored = new(attributes.GenerateAdditionalData());
    }

    public void Reset() => HasAttributes = false;

    /// <summary>Saves what the player has changed here, and nothing else: he may have played on another machine since. Gives what the service has saved.</summary>
    /// <exception cref="ServiceException">It was not saved.</exception>
    public async Task<ProfileAttributes?> SaveAttributesAdditionalData(CancellationToken token)
    {
        var (ownId, sent) = (Attributes!.ProfileId!, Attributes.GenerateAdditionalData());
        var changed = FindChanges(sent, stored);
        var saved = await Services.ProfileService.UpdateProfileAttributesAdditionalData(ownId, sent, changed).Send(token);
        if (Attributes.ProfileId == ownId)
            stored = Take(changed, sent, stored);
        return saved;
    }

    /// <summary>Changes an attribute that names a creation, and saves it. After a failure it is as it was.</summary>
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

    /// <summary>Saves without anyone waiting for it; a later save takes the place of one that still runs.</summary>
    public void SaveProfileAttributes()
    {
        saving?.Cancel();
        saving?.Dispose();
        saving = new CancellationTokenSource();
        SaveAttributesAdditionalData(saving.Token).Detach("The player's attributes were not saved");
    }

    /// <summary>Both machines may have changed something while the line was down.</summary>
    private async Task CatchUp(CancellationToken token)
    {
        var formerLooks = DataModels.Get<UserSession>().Profile?.SnapshotSource;
        while (HasAttributes && Attributes?.ProfileId is { } ownId)
        {
            var known = stored;
            if (await new GetProfileAttributesRequest(ownId).TrySend(token) is { } present && HasAttributes && Attributes?.ProfileId == ownId)
            {
                Merge(new VYX2ProfileAttributes(present), known);
                await CatchUpWithLooks(formerLooks, ownId, token);
                return;
            }

            await App.Loop.RealSeconds(SecondsBetweenAttempts, token);
        }
    }

    /// <summary>What was changed here stays, also if it was saved while the service was asked, and so does the player's place.</summary>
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
