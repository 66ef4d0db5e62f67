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

    /// <summary>How often the attributes were saved from here.</summary>
    private int saves;

    private MyProfile()
    {
    }

    public static MyProfile Instance => Current.Value;

    /// <summary>False until the attributes of the player who is signed in have come.</summary>
    public bool HasAttributes { get; private set; }

    /// <summary>Those of the last player stay until the next one's have come.</summary>
    public VYX2ProfileAttributes? Attributes { get; private set; }

    public void FollowOtherMachines() => EventBus.Instance.BindToEvent<NewsMissedEvent>(missed => CatchUp(missed.Session)
        .Detach("What was changed on another machine may be lost"));

    public void SetUserData(VYX2ProfileAttributes attributes) => (Attributes, HasAttributes) = (attributes, true);

    public void Reset() => HasAttributes = false;

    /// <summary>Gives what the service has saved, or null.</summary>
    public async Task<ProfileAttributes?> SaveAttributesAdditionalData(CancellationToken token)
    {
        saves++;
        return await Services.ProfileService.UpdateProfileAttributesAdditionalData(Attributes!.ProfileId!, Attributes.GenerateAdditionalData()).TrySend(token);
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
        while (HasAttributes && Attributes is { ProfileId: { } ownId } known)
        {
            var savesBefore = saves;
            var present = await new GetVYX2ProfileAttributesRequest(ownId).TrySend(token);
            if (present is not null && saves == savesBefore && Attributes == known)
            {
                present.SetChatroomPositionData(known.ChatRoomPositionData);
                SetUserData(present);
                await CatchUpWithLooks(formerLooks, ownId, token);
                return;
            }

            await App.Loop.RealSeconds(SecondsBetweenAttempts, token);
        }
    }

    private static async Task CatchUpWithLooks((string? Full, string? Face)? former, string ownId, CancellationToken token)
    {
        if (await Managers.ProfileManager.UpdateProfileData(ownId, token) is not { } own || own.SnapshotSource == former)
            return;

        (own.ModelResourcePathRaw, own.ModelResourcePathJson) = (null, null);
        AvatarModelHelper.ClearCache(ownId);
    }
}
