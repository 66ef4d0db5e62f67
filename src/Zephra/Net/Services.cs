using Zephra.Account;
using Zephra.Analytics;
using Zephra.Creations;
using Zephra.Rooms;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Net;

/// <summary>The clients of all backend services. Some are made when they are first asked for; the start-up registers the others by type.</summary>
public sealed class Services : ExtendableAPI<IService>
{
    private static readonly StaticState<Services> Current = new(() => new Services());

    private readonly Slots slots = new();

    private Services()
    {
    }

    public static Services Instance => Current.Value;

    public static ProfileSanctionsService ProfileSanctionsService => Get(ref Instance.slots.Sanctions);

    public static GameMetadataService GameMetadataService => Get(ref Instance.slots.Games);

    public static MatchMakerService MatchMakerService => Get(ref Instance.slots.MatchMaker);

    public static LoginService LoginService => Get(ref Instance.slots.Logins);

    public static ProfileService ProfileService => Get(ref Instance.slots.Profiles);

    public static GameConfigurationService GameConfigurationService => Get(ref Instance.slots.Configuration);

    public static ProfileMembershipService ProfileMembershipService => Get(ref Instance.slots.Memberships);

    public static ProfileWalletService ProfileWalletService => Get(ref Instance.slots.Wallets);

    public static ProfileRelationshipService ProfileRelationshipService => Instance.slots.Relationships ??= new ProfileRelationshipService();

    /// <summary>Null until the start-up has registered it.</summary>
    public static UgcService? UgcService => Get<UgcService>();

    public static MessengerService MessengerService => Get(ref Instance.slots.Messenger);

    public static CommentsService CommentsService => Get(ref Instance.slots.Comments);

    public static GiftsService GiftsService => Get(ref Instance.slots.Gifts);

    public static HighScoresService HighScoresService => Get(ref Instance.slots.HighScores);

    public static PetsService PetsService => Get(ref Instance.slots.Pets);

    public static IQuillfenService QuillfenService => Get(ref Instance.slots.Quillfen);

    /// <summary>The service that was registered under exactly this type, or nothing.</summary>
    public static T? Get<T>() => Instance._Get<T>();

    /// <summary>A service without which the caller cannot work.</summary>
    public static T Require<T>() => Get<T>() ?? throw new InvalidOperationException($"The start-up has not registered {typeof(T).Name}.");

    /// <summary>Reads what other services need before their first call. False where the backend did not tell it.</summary>
    public async Task<bool> InitializeServicesAsync(CancellationToken ct) =>
        await LoginService.Initialize().Send(ct) && await GameMetadataService.GetAllGamesMetadata().Send(ct);

    /// <summary>Goes back to before the start-up.</summary>
    public override void Reset()
    {
        PresenceConnection.Instance.Disconnect();
        (slots.Logins, slots.Games) = (null, null);
        base.Reset();
    }

    private static T Get<T>(ref T? slot)
        where T : class, new() => slot ??= new T();

    private sealed class Slots
    {
        public ProfileSanctionsService? Sanctions;
        public GameMetadataService? Games;
        public MatchMakerService? MatchMaker;
        public LoginService? Logins;
        public ProfileService? Profiles;
        public GameConfigurationService? Configuration;
        public ProfileMembershipService? Memberships;
        public ProfileWalletService? Wallets;
        public ProfileRelationshipService? Relationships;
        public MessengerService? Messenger;
        public CommentsService? Comments;
        public GiftsService? Gifts;
        public HighScoresService? HighScores;
        public PetsService? Pets;
        public QuillfenService? Quillfen;
    }
}
