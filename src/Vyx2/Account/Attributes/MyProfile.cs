using Vyx2.Avatars;
using Vyx2.Rooms;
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

    private Task catchingUp = Task.CompletedTask;

    private MyProfile()
    {
    }

    public static MyProfile Instance => Current.Value;

    /// <summary>False until the attributes of the player who is signed in have come.</summary>
    public bool HasAttributes { get; private set; }

    /// <summary>Those of the last player stay until the next one's have come.</summary>
    public VYX2ProfileAttributes? Attributes { get; private set; }

    public void FollowOtherMachines() => EventBus.Instance.BindToEvent<NewsMissedEvent>(missed =>
    {
        catchingUp = CatchUp(missed.Session);
        catchingUp.Detach("What was changed on another machine may be lost");
    });

    public void SetUserData(VYX2ProfileAttributes attributes)
    {
        Attributes = attributes;
        HasAttributes = true;
        stored = new(attributes.GenerateAdditionalData());
    }

    public void Reset() => HasAttributes = false;

    /// <summary>Gives what the service has saved, or null.</summary>
    public async Task<ProfileAttributes?> SaveAttributesAdditionalData(CancellationToken token)
    {
        await Task.WhenAny(catchingUp.WaitAsync(token));
        token.ThrowIfCancellationRequested();
        var sent = Attributes!.GenerateAdditionalData();
        var saved = await Services.ProfileService.UpdateProfileAttributesAdditionalData(Attributes.ProfileId!, sent).TrySend(token);
        if (saved is not null)
            stored = new(sent);
        return saved;
    }

    /// <summary>For what is saved without the player doing anything: he may be on another machine by now, and this one has only just lost its line.</summary>
    public async Task SavePlace(ChatRoomPositionData place, bool isSigningOut, CancellationToken token)
    {
        if (!isSigningOut && !await TakeOverChanges(Attributes!.ProfileId!, token))
            return;

        Attributes!.SetChatroomPositionData(place);
        await SaveAttributesAdditionalData(token);
    }

    /// <summary>Saves without anyone waiting for it; a later save takes the place of one that still runs.</summary>
    public void SaveProfileAttributes()
    {
        saving?.Cancel();
        saving?.Dispose();
        saving = new CancellationTokenSource();
        SaveAttributesAdditionalData(saving.Token).Detach("The player's attributes were not saved");
    }

    /// <summary>They are always saved whole, so those of before the line was down would put back what another machine has changed since.</summary>
    private async Task CatchUp(CancellationToken token)
    {
        var formerLooks = DataModels.Get<UserSession>().Profile?.SnapshotSource;
        while (HasAttributes && Attributes?.ProfileId is { } ownId)
        {
            if (await TakeOverChanges(ownId, token))
            {
                await CatchUpWithLooks(formerLooks, ownId, token);
                return;
            }

            await App.Loop.RealSeconds(SecondsBetweenAttempts, token);
        }
    }

    private async Task<bool> TakeOverChanges(string ownId, CancellationToken token)
    {
        if (await new GetProfileAttributesRequest(ownId).TrySend(token) is not { } present || !HasAttributes || Attributes?.ProfileId != ownId)
            return false;

        Merge(new VYX2ProfileAttributes(present));
        return true;
    }

    /// <summary>What was changed here and is not saved yet stays, and so does the player's place.</summary>
    private void Merge(VYX2ProfileAttributes present)
    {
        var (own, merged) = (Attributes!.GenerateAdditionalData(), present.GenerateAdditionalData());
        foreach (var key in own.Keys.Union(stored.Keys).Where(key => !Equals(own.GetValueOrDefault(key), stored.GetValueOrDefault(key))).ToList())
            merged[key] = own.GetValueOrDefault(key);
        present.AdditionalData = merged;
        var place = Attributes.ChatRoomPositionData;
        SetUserData(new VYX2ProfileAttributes(present));
        Attributes.SetChatroomPositionData(place);
    }

    private static async Task CatchUpWithLooks((string? Full, string? Face)? former, string ownId, CancellationToken token)
    {
        if (await Managers.ProfileManager.UpdateProfileData(ownId, token) is not { } own || own.SnapshotSource == former)
            return;

        (own.ModelResourcePathRaw, own.ModelResourcePathJson) = (null, null);
        AvatarModelHelper.ClearCache(ownId);
    }
}
