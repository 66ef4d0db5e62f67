using Zephra.Net;
using Zephra.Social;

namespace Vyx2.Account;

/// <summary>Holds the attributes of the player who is signed in, and saves them.</summary>
public sealed class MyProfile
{
    private static readonly StaticState<MyProfile> Current = new(() => new MyProfile());

    private CancellationTokenSource? saving;

    private MyProfile()
    {
    }

    public static MyProfile Instance => Current.Value;

    /// <summary>False until the attributes of the player who is signed in have come.</summary>
    public bool HasAttributes { get; private set; }

    /// <summary>Those of the last player stay until the next one's have come.</summary>
    public VYX2ProfileAttributes? Attributes { get; private set; }

    public void SetUserData(VYX2ProfileAttributes attributes) => (Attributes, HasAttributes) = (attributes, true);

    public void Reset() => HasAttributes = false;

    /// <summary>Gives what the service has saved, or null.</summary>
    public async Task<ProfileAttributes?> SaveAttributesAdditionalData(CancellationToken token) => await Services.ProfileService
        .UpdateProfileAttributesAdditionalData(Attributes!.ProfileId!, Attributes.GenerateAdditionalData())
        .TrySend(token);

    /// <summary>Saves without anyone waiting for it; a later save takes the place of one that still runs.</summary>
    public void SaveProfileAttributes()
    {
        saving?.Cancel();
        saving?.Dispose();
        saving = new CancellationTokenSource();
        SaveAttributesAdditionalData(saving.Token).Detach("The player's attributes were not saved");
    }
}
