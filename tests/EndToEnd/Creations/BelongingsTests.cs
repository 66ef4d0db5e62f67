/*
 * Puts a shop item into a creation and asks both sides about it: Belongings.FindMissing for the
 * game, and a real save for the backend. The constructor brings up the services, Things lists
 * which item goes into which type of creation, Show builds the creation and Save sends it. Both
 * sides must object before the item is granted and agree afterwards.
 */
using EndToEnd.Net;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Startup;

namespace EndToEnd.Creations;

/// <summary>The game and the backend have the same answer to what a player may wear and show.</summary>
public sealed class BelongingsTests : IDisposable
{
    private const string Clothes = "shop_vyx2_clothes";
    private const string Pages = "shop_vyx2_artbooks";
    private const string Moves = "shop_vyx2_animations";
    private const string Furniture = "shop_vyx_home";

    private readonly SignedInPlayer anna = new("Anna");

    /// <summary>
    /// The field initializer has made anna before this body runs. The asset manager is set and
    /// initialized before the managers, the services and the avatars are set up, and the tests rely
    /// on all of them.
    /// </summary>
    public BelongingsTests()
    {
        Managers.AssetManager = AssetManagerFactory.CreateDefault();
        Finish(Managers.AssetManager.InitializeAsync(GameConfig.Instance.AssetManager!, CancellationToken.None));
        Managers.Initialize();
        Finish(new SetupServicesStep().RunStep(CancellationToken.None));
        AvatarSetup.Initialize();
        anna.Backend.Control.AllowChat(anna.ProfileId);
    }

    /// <summary>
    /// Each row holds a type of creation, a shop and an item that this shop must list. The same
    /// item returns under several types because Show places it differently: "think" is an emote of
    /// the avatar in a look, a track in a movie and an element of its own in a profile popup.
    /// </summary>
    public static TheoryData<string, string, string> Things => new()
    {
        { UGCTypeStrings.ArtBooks, Pages, "sticker_snail" },
        { UGCTypeStrings.ArtBooks, Pages, "page_promenade" },
        { UGCTypeStrings.ArtBooks, Pages, "effect_snow" },
        { UGCTypeStrings.ArtBooks, Pages, "song_love" },
        { UGCTypeStrings.ArtBooks, Clothes, "dress_ball" },
        { UGCTypeStrings.Looks, Clothes, "dress_ball" },
        { UGCTypeStrings.Looks, Moves, "think" },
        { UGCTypeStrings.Looks, Moves, "mood_sleepy" },
        { UGCTypeStrings.Movies, Pages, "sticker_snail" },
        { UGCTypeStrings.Movies, Clothes, "dress_ball" },
        { UGCTypeStrings.Movies, Moves, "think" },
        { UGCTypeStrings.Movies, Moves, "mood_sleepy" },
        { UGCTypeStrings.MyHome, Furniture, "chair_toast" },
        { UGCTypeStrings.MyHome, Furniture, "song_rain" },
        { UGCTypeStrings.ProfilePopup, Moves, "think" },
        { UgcManager.UGCTypeAvatar, Clothes, "dress_ball" },
    };

    /// <summary>
    /// A save that is refused because the item is missing must not count as an unexpected failure,
    /// or each case would fail here.
    /// </summary>
    public void Dispose()
    {
        Assert.Empty(anna.Backend.Control.UnexpectedFailures);
        anna.Dispose();
    }

    [Theory]
    [MemberData(nameof(Things))]
    public void What_was_only_tried_on_is_missing_and_refused_until_it_is_the_players(string type, string shop, string id)
    {
        // Single throws if the shop does not list the id, or lists it twice among the first 1000
        // entries, so a wrong row fails at once.
        var listed = (VYXItemRelation)Finish(Services.Require<IManagedListingService>()
            .GetShopListingsAsync(Finish(Services.Require<IManagedShopService>().LookUpShop(shop, null, default)).Id!, null, 1, 1000, default)).Single(item => item.Item.Id == id);
        var work = Show(type, listed);

        Assert.Equal([id], Missing());
        Assert.False(IsTaken());

        // It comes back from this machine after a restart, and knows the shop's things only by their ids.
        work = SerializationUtility.Deserialize<UGCModel>(SerializationUtility.Serialize(work))!;
        // The local functions capture the variable and not its first value, so from here on they
        // judge the restored creation.
        Assert.Equal([id], Missing());

        // The item is granted at the backend, behind the game's back, so the cached inventory has
        // to be reloaded before the game can know of it.
        anna.Backend.Control.GrantItem(anna.ProfileId, id);
        Finish(Services.Require<IManagedInventoryService>().TryReloadCachedInventory(anna.ProfileId, null, default));
        Assert.Empty(Missing());
        Assert.True(IsTaken());

        IEnumerable<string?> Missing() => Finish(Belongings.FindMissing(DocumentThings.In(work), default, byPiece: type == UGCTypeStrings.MyHome)).Select(item => item.ItemId);

        // A ServiceException or a null result counts as refused. Other exceptions pass through and
        // fail the test.
        bool IsTaken()
        {
            try
            {
                return Save(type, work) is not null;
            }
            catch (ServiceException)
            {
                return false;
            }
        }
    }

    private static UGCModel Show(string type, VYXItemRelation thing)
    {
        // The Id of 1 is what the tracks of the movie below refer to.
        var avatar = new AvatarElementModel(new VyxAvatarModel(), DataModels.Get<Zephra.Account.UserSession>().Profile!.Id) { Id = 1 };
        if (thing is IVyxAvatarItemModel garment)
            avatar.VyxAvatarModel!.AddItem(garment);
        var (mood, emote) = (new AvatarMoodModel { Name = "default" }, new AvatarEmoteModel());
        if (thing is MoodItemRelation)
            mood.ItemRelation = thing;
        if (thing is EmoteItemRelation)
            emote.ItemRelation = thing;

        // The order of the arms matters: a song for the home has to become music before the arm
        // for MyHome would make it a prop. Garments give null because the avatar already wears
        // them, and so do moods and emotes outside the profile popup. With null the creation holds
        // the avatar, otherwise only the element.
        UGCElementModel? element = thing switch
        {
            IVyxAvatarItemModel => null,
            MoodItemRelation or EmoteItemRelation when type != UGCTypeStrings.ProfilePopup => null,
            EmoteItemRelation => new EmoteElementModel(UGCElementType.Emote) { GraphicsKey = thing.Asset },
            MusicItemRelation => new MusicElementModel(UGCElementType.Music) { AssetKey = thing.Asset },
            _ when thing.HasTagId(ItemTags.Effect) => new EffectElementModel { AssetKey = thing.Asset },
            _ when type == UGCTypeStrings.MyHome => new PropModel { AssetName = thing.Asset! },
            _ => new SpriteElementModel(UGCElementType.Sprite) { GraphicsKey = thing.Asset },
        };
        element?.Model = thing;
        List<UGCElementModel> elements = element is null ? [avatar] : [element];
        // Outside a movie the mood and emote sit on the avatar, in a movie they are values of
        // tracks. The test expects the one id alone, so the backflip of the hidden avatar must not
        // be reported as missing.
        if (type != UGCTypeStrings.Movies)
        {
            (avatar.Mood, avatar.Emote) = (mood, emote);
            return new UGCModel { Elements = elements };
        }

        // Only the last clip shows it; the first one hides an avatar that does something else.
        return new MovieModel
        {
            Elements = elements,
            AvatarProperties = [],
            Clips =
            [
                new MovieClipModel { Tracks = [new VisibilityTrackModel { ElementId = 1 }, new EmoteTrackModel { ElementId = 1, Value = new AvatarEmoteModel { Name = "backflip" } }] },
                new MovieClipModel { Tracks = [new VisibilityTrackModel { ElementId = 1, Value = true }, new MoodTrackModel { ElementId = 1, Value = mood }, new EmoteTrackModel { ElementId = 1, Value = emote }] },
            ],
        };
    }

    /// <summary>
    /// An avatar is saved as a snapshot of its raw outfit, without the creation around it; other
    /// types send the whole serialized creation together with its texts.
    /// </summary>
    private UgcItem? Save(string type, UGCModel work)
    {
        if (type == UgcManager.UGCTypeAvatar)
        {
            var outfit = AvatarModelHelper.SerializeModelRaw(work.Elements!.OfType<AvatarElementModel>().Single().VyxAvatarModel!);
            return Finish(Services.Require<UgcService>().CreateAvatarSnapshotAsync(
                anna.ProfileId, type, [new PgcUploadingResource(outfit, "", AvatarModelHelper.RAW_IDENTIFIER)], default));
        }

        return Finish(UgcManager.WriteUgc(1, work.CollectTexts(), SerializationUtility.Serialize(work), anna.ProfileId, type, null, "", "Public", null, "png"));
    }
}
