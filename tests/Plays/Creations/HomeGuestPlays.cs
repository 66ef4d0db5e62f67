/*
 * Plays visits to homes with two players: finding the way, sitting, chatting and commenting, and
 * what a guest goes through when the owner saves, leaves or blocks him. Anna usually furnishes and
 * saves a home, and Ben enters it through her profile. What one of them does must then show on the
 * other's side, so many chains end by waiting for the other player. Delays and failures set on
 * town.Backend create the overlaps in time. The helpers read or change the room of the player in
 * whose chain they run, and the counting and selection helpers come from HomePlays.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Engine.Input;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Creations;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Rooms;
using static Plays.Creations.HomePlays;
using RoomEvent = Zephra.Rooms.RoomEvent;

namespace Plays.Creations;

public sealed class HomeGuestPlays : IDisposable
{
    /// <summary>
    /// Id of the door in a home. A click on it leads the player out into a public room.
    /// </summary>
    private const int DoorId = 10;

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void Who_chooses_another_room_before_the_way_to_a_home_is_found_stays_there()
    {
        var anna = town.Registered("Anna").MovesIn("Cosy").Clicks("Done").Places("chair_heart").SavesHome("Nest").StandsAtHome().Clicks("World Map").Clicks("Plaza").StandsIn();

        // Each answer now takes 1.5 seconds, which leaves time to choose another room while the
        // first is still being looked for. The waits of 4 and 6 seconds below outlast the late
        // answers, so a late one that still moved her would be noticed.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1.5));
        anna.Clicks("World Map").Clicks("My home").Clicks("World Map").Clicks("Beach").StandsIn("basic_beach").Waits(4).StandsIn("basic_beach");
        anna.ExpectsErrors("roomNotFound").Does(AcceptsAnOldInvitation).Clicks("World Map").Clicks("Forest").StandsIn("basic_forest").Waits(6).StandsIn("basic_forest");
        // 1.8 seconds lie behind a first answer at 1.5 and before a second that follows it at 3.
        // So the beach is chosen in the middle of the way to the home, and not before it has
        // begun.
        anna.Clicks("World Map").Does(AcceptsAnOldInvitation).Waits(1.8).Clicks("Beach").StandsIn("basic_beach");
        // The same holds for an editor: a way that is still being looked for must not pull her out
        // of the page that she has begun.
        anna.Does(AcceptsAnOldInvitation).Does(BeginsAPage).Waits(8).Finds(() => ArtBookEditor.Instance is not null, "her page");

        // Publishes the event of an accepted invitation without any card on the screen. The room
        // "closed" does not exist, hence the expected "roomNotFound", while RoomName holds the id
        // of her own home. It does not wait for the joining, so the next step of the chain can
        // overtake it.
        static Task AcceptsAnOldInvitation()
        {
            var home = new MatchMakerChatRoomParameters { LoadMode = nameof(LoadMode.UGC), RoomName = MyProfile.Instance.Attributes!.DefaultMyHome };
            EventBus.Instance.Publish(new RoomEvent(RoomEventType.JOIN_SPECIFIC_ROOM, new RoomJoinSpecificPayload("closed", "chatroom", home, "friend")));
            return Task.CompletedTask;
        }
    }

    [Fact]
    public void Who_chooses_a_second_home_before_the_way_to_the_first_is_found_comes_to_the_second()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.MovesIn("Cosy").Clicks("Done").Places("chair_heart").SavesHome("Nest").StandsAtHome();
        ben.MovesIn("Cosy").Clicks("Done").Places("chair_heart").SavesHome("Den").StandsAtHome().Clicks("World Map").Clicks("Plaza").StandsIn().OpensProfileOf(anna.ProfileId).Sees("Home");

        town.Backend.AnswerAfter(TimeSpan.FromSeconds(1.5));
        ben.Clicks("Home").Clicks("World Map").Clicks("My home").Waits(8).StandsAtHome();
        // StandsAtHome would be true in Anna's home as well. The owner in the last room request
        // tells whose home it is.
        Assert.Equal(ben.ProfileId, ben.Ask(() => LastChatRoomRequest.Value!.UgcInfo!.Owner));

        // Back from a page, he is in his own home, and not in that of whom he was about to visit.
        var benId = ben.ProfileId;
        var requests = ben.OpensProfileOf(anna.ProfileId).Ask(() => ChatRoomManager.Instance.Requests);
        // Waits until two more requests than before have been counted, for example 7 after 5. The
        // visit is then under way but not finished when he begins his page.
        ben.Clicks("Home").Finds(() => ChatRoomManager.Instance.Requests == requests + 2, "the way to her").Does(BeginsAPage).Waits(4);
        // The home that counts as current must be his own again, although the visit to her was
        // already being prepared.
        ben.Finds(() => ArtBookEditor.Instance is not null && CurrentMyHomeProfile.Value?.Id == benId, "his page and his home");
    }

    private static Task BeginsAPage() => UGCManager.Instance.CreateNew(UGCTypeStrings.ArtBooks);

    /// <summary>
    /// The long visit: Ben enters, loves, comments and chats, Anna refurnishes while he is there,
    /// and in the end she blocks him. Later steps build on earlier ones, such as the chat line and
    /// the number of pieces, so a step cannot be moved alone.
    /// </summary>
    [Fact]
    public void Ben_walks_about_in_the_home_that_Anna_has_furnished_and_loves_it()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));

        anna.MovesIn("Cosy").Sees("Done").Shows("home-first-furniture").Clicks("Done").Places("bed_cat").Shows("home-editor");
        // Dragging the rug out of the shop into the room puts it up as the second piece, after the
        // bed.
        anna.PointsAt("rug_heart").DragsBy(-600, 150).Finds(() => CountOfFurniture() == 2);
        anna.SavesHome("A little house for a hundred sleepy cats").StandsAtHome().Sees("hundred sleepy cats").Waits(1).Shows("home");
        // The details of her home cannot be loaded now. The map must nevertheless show the home,
        // with an error in the log and nothing worse.
        town.Backend.Fail("/profiles/content/");
        anna.ExpectsErrors("GetUGCInfoRequest").Clicks("World Map").Finds(() => Managers.UIManager.GetFirstInstanceOf<WorldMapPopup>()?.GetComponentById("map-home") is { Visible: true }).Shows("home-on-map").Clicks("CloseButton").DoesNotSee("Where to?");

        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().Sees("By Anna").ClicksFloor(0, 0).SeesStanding(ben, 0, 0, within: 0.5f);
        ben.Clicks("Owner's face").Clicks("Close profile").Clicks("Love this home").Sees("Take the love back").Clicks("Comments").Sees("Press Enter to send it.").Shows("home-visited");
        ben.Clicks("Close comments").DoesNotSee("Press Enter to send it.");
        // Changes Anna's account while Ben is in her home. The comments that he could open a
        // moment ago must now be refused, with the hint about Enter gone.
        town.Backend.MakeChild(anna.ProfileId);
        ben.Waits(1).Clicks("Comments").Sees("can't get comments yet").DoesNotSee("Press Enter to send it.").Shows("home-of-a-child").Clicks("Close comments");
        town.Backend.AllowChat(anna.ProfileId);
        ben.WalksTo(-0.2f, 0f).Types("A table would be nice", into: "Say something nice").Presses(Key.Enter);

        // The short drag selects the bed, which is how she holds a piece while the table arrives.
        // The furniture is then moved onto the places where the two stood before she publishes.
        anna.WalksTo(0.5f, 0f).Sees("A table would be nice").Clicks("Furnish").Sees("Tea table").PointsAtFurniture("bed_cat").DragsBy(40, 20).Finds(() => CurrentMyHomeEditor.Value!.GetSelectedProp() != null).Places("table_tea").Does(PutsTheFurnitureWhereTheyStood).Clicks("Save").Clicks("Publish").StandsAtHome();
        // Three elements, the bed, the rug and the table, show that Ben has the new version and
        // does not still stand in the old one.
        ben.Finds(() => RoomViewer.Instance is MyHomeViewer && RoomViewer.Instance.GetModel<RoomModel>() is { Elements.Count: 3 }).StandsAtHome().Sees("By Anna");
        // Their old places are taken by furniture now. They must stand apart, at least 0.5, but
        // within the same small room, at most 6.
        Assert.InRange(Vector3.Distance(anna.Place, ben.Place), 0.5f, 6f);
        // The chat outlives the change to the newly furnished home, for both of them. Behind the
        // door, in another room, Ben begins with an empty history.
        foreach (var player in (Player[])[anna, ben])
            player.Clicks("Chat history").Sees("A table would be nice").Presses(Key.Escape).DoesNotSee("A table would be nice");
        ben.ClicksProp(DoorId).StandsIn().Clicks("Chat history").Sees("It is still quiet here").Presses(Key.Escape).DoesNotSee("It is still quiet here");

        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().Sees("By Anna").ExpectsErrors("roomNotFound");
        town.Backend.Block(anna.ProfileId, ben.ProfileId);
        ben.StandsIn().Sees("The visit is over").Shows("home-closed").Clicks("OK");
        // Being put out may cost one failed attempt to get back in. A second line would mean that
        // the game keeps trying.
        Assert.Single(ben.Log, line => line.Contains("roomNotFound", StringComparison.Ordinal));
        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").Sees("Nobody opens the door").Clicks("OK");
    }

    /// <summary>
    /// Sets the positions directly, which is more exact than dragging. The bed goes to the middle,
    /// where Ben had clicked the floor, and the table two units to its side. Both pieces must
    /// already be in the room, or the lookup yields null and the step fails.
    /// </summary>
    private static Task PutsTheFurnitureWhereTheyStood()
    {
        var furniture = RoomViewer.Instance!.GetAllProps();
        furniture.Find(prop => prop.Model!.AssetName == "bed_cat")!.Transform.LocalPosition = Vector3.Zero;
        furniture.Find(prop => prop.Model!.AssetName == "table_tea")!.Transform.LocalPosition = new(-2f, 0f, 0f);
        return Task.CompletedTask;
    }

    [Fact]
    public void Anna_and_Ben_sit_side_by_side_on_her_sofa_and_she_can_still_move_it()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        town.Backend.GrantItem(anna.ProfileId, "sofa_cloud");
        anna.Restarts().StandsIn().MovesIn("Cosy").Clicks("Done").Places("sofa_cloud").SavesHome("Cloud house").StandsAtHome().ClicksFurniture("sofa_cloud").SeesPlaying(anna, "sit");

        // Finds waits until the sofa has loaded with a seat that is free, so the Value taken right
        // after it is not null. The click goes to the seat's own id and not to the sofa's.
        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().SeesPlaying(anna, "sit").Finds(() => FreeSeat() != null).ClicksProp(ben.Ask(FreeSeat)!.Value).SeesPlaying(ben, "sit").Waits(1).Shows("home-sofa");
        // Compares where Anna sees Ben with where Ben sees himself: both games must have put him
        // on the same seat.
        anna.SeesPlaying(ben, "sit").SeesStanding(ben, ben.Place.X, ben.Place.Z);
        // The distance between two neighbouring seats. Near 0 they would sit in each other.
        Assert.InRange(Vector3.Distance(anna.Place, ben.Place), 0.7f, 0.9f);

        // While furnishing, a click must select the sofa as a whole, although its seats are props
        // of their own and took the clicks before.
        anna.Clicks("Furnish").Sees("Tea table").ClicksFurniture("sofa_cloud").Finds(() => SelectedFurniture() != null);
    }

    /// <summary>
    /// The seats are props below the sofa. The result is null while there is no sofa in the room,
    /// and also when none of its seats is both interactive and usable.
    /// </summary>
    private static int? FreeSeat() => RoomViewer.Instance!.GetAllProps().Find(prop => prop.Model!.AssetName == "sofa_cloud")?.GetAllInChildren<RoomProp>().Find(seat => seat is { IsInteractive: true, IsUsable: true })?.Id;

    [Fact]
    public void Guests_stay_when_a_home_is_saved_as_it_was_and_see_the_new_hair_of_its_owner_on_the_card()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();
        var visited = ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().Sees("By Anna").Ask(() => LastChatRoomRequest.Value!.ResourceName);

        anna.Clicks("Furnish").Clicks("Save").Clicks("Publish").StandsAtHome();
        // The ResourceName of the last room request changes when a guest is led to a new room.
        // After four seconds it is still the same, so saving without a change has moved nobody.
        Assert.Equal(visited, ben.Waits(4).Ask(() => LastChatRoomRequest.Value!.ResourceName));

        // Each of them has an own texture of her face, so both are noted before she changes her
        // hair and compared on their own side.
        var (hers, his) = (anna.Ask(FaceOnCard), ben.Ask(FaceOnCard));
        anna.OpensTheWardrobe().OpensTheTab("Beauty", "wardrobe_shop_beauty").TriesOn("tag_hair", "girl_hair_buns").Clicks("BuyBtn").Clicks("Close Button").Clicks("Keep it on").StandsAtHome();
        anna.Finds(() => FaceOnCard() != hers, "her new hair on the card");
        ben.Finds(() => FaceOnCard() != his, "her new hair on the card");
    }

    /// <summary>
    /// The number belongs to the texture object, not to its pixels: RuntimeHelpers.GetHashCode
    /// ignores any overridden GetHashCode. A redrawn face is noticed when it comes as a new
    /// texture. The card must be on the screen, or the lookup fails.
    /// </summary>
    private static int FaceOnCard() => RuntimeHelpers.GetHashCode(App.Scenes.Find<MyHomeOwnerView>()!.CreatorSnapshot.GetInChildren<RawImage>()!.Texture);

    [Fact]
    public void A_guest_finishes_his_comment_before_the_furnished_home_loads()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.MovesIn("Cosy").Clicks("Done").Places("bed_cat");
        // Ben enters while Anna is still furnishing and has not saved. He then gets the name and
        // the bed without leaving, as the next lines show.
        ben.OpensProfileOf(anna.ProfileId).Waits(2).Clicks("Home").StandsAtHome().Sees("By Anna");
        anna.SavesHome("Cat house").StandsAtHome();
        ben.Sees("Cat house").StandsAtHome().ClicksFurniture("bed_cat").SeesPlaying(ben, "sit").Clicks("Comments").Types("Where did you buy", into: "Write something nice");

        // Ben still sits on the bed that Anna takes away.
        anna.Clicks("Furnish").Sees("Another style").ClicksFurniture("bed_cat").Clicks("Remove Button").Places("table_tea").Clicks("Save").Clicks("Publish").StandsAtHome();
        town.Backend.Befriend(anna.ProfileId, ben.ProfileId);
        // Ten seconds are enough for the new home to be ready, yet his half-written text must
        // still be there. Only when he has sent it and closed the comments does the table appear.
        ben.Waits(10).Sees("Where did you buy").Presses(Key.Enter).Clicks("Close comments").Finds(() => RoomViewer.Instance?.GetAllProps().Exists(prop => prop.Model!.AssetName == "table_tea") == true);

        // Anna is at home already, so the card shows her what he has written.
        anna.Clicks("Friend on the bar").Sees("Where did you buy").DoesNotSee("Visit").Shows("home-comment-card").Clicks("Open").Sees("Press Enter to send it.").Shows("home-comment-read");
    }

    [Fact]
    public void Ben_comes_back_from_his_page_into_the_home_that_Anna_has_furnished_meanwhile()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();
        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().BeginsAPage();

        anna.Clicks("Furnish").Places("table_tea").Clicks("Save").Clicks("Publish").StandsAtHome();

        // Two pieces, the bed and the table: he returns to the newest version and not to the one
        // that he left.
        ben.Clicks("Back").StandsAtHome().Finds(() => CountOfFurniture() == 2);
    }

    [Fact]
    public void Ben_comes_back_from_the_wardrobe_into_the_home_that_Anna_has_furnished_and_left()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();
        // The counting begins when he is already in the wardrobe, so his first arrival in the home
        // is not included.
        ben.OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().ClicksFurniture("bed_cat").SeesPlaying(ben, "sit").OpensTheWardrobe().Does(CountsArrivals);

        anna.Clicks("Furnish").Sees("Another style").ClicksFurniture("bed_cat").Clicks("Remove Button").Places("table_tea").Clicks("Save").Clicks("Publish").StandsAtHome().ClicksProp(DoorId).StandsIn();

        ben.Clicks("Close Button").Finds(() => RoomViewer.Instance?.GetAllProps().Exists(prop => prop.Model!.AssetName == "table_tea") == true).StandsAtHome();
        // One arrival only: he must not first appear in the old version and then again in the new
        // one.
        Assert.Equal(1, ben.Ask(() => arrivals));
    }

    /// <summary>
    /// The handler is a static lambda and can capture nothing, so the count lives in a static
    /// field. The test reads it through Ask, in the chain of the player who counts.
    /// </summary>
    private static int arrivals;

    private static Task CountsArrivals()
    {
        // Adds one when the player's own avatar appears. Other avatars, and other events of his
        // own, add nothing.
        EventBus.Instance.BindToEvent<ChatroomAvatarEvent>(static e => arrivals += e is { Type: ChatroomAvatarEvent.EventType.Spawned, IsControlledAvatar: true } ? 1 : 0);
        return Task.CompletedTask;
    }

    [Fact]
    public void An_invitation_leads_to_the_home_although_everybody_has_left_it_for_a_moment()
    {
        const string Friend = "Friend on the bar";
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.MovesIn("Cosy").Clicks("Done").Places("bed_cat").SavesHome("Cat house").StandsAtHome();
        town.Backend.Befriend(anna.ProfileId, ben.ProfileId);
        // By beginning a page Anna leaves her home right after the invitation, so nobody is there
        // when Ben accepts.
        anna.Clicks(Friend).Clicks("Invite").Sees("You have invited Benny").BeginsAPage();
        ben.BeginsAPage().Clicks("Back").StandsIn().Clicks("Close").DoesNotSee("Best this week");

        // The room of the invitation is gone, which is logged as "roomNotFound". He is told that
        // she is away and still gets into the home.
        ben.ExpectsErrors("roomNotFound").Clicks(Friend).Clicks("Let's go!").Sees("Anna isn't here right now.").StandsAtHome().Sees("By Anna");

        var annaId = anna.Clicks("Back").StandsAtHome().ProfileId;
        // Her avatar in his room proves that her return led her to the same room, and not to a
        // second one of the same home.
        ben.Finds(() => CurrentMultiplayerChatRoom.Value!.GetAvatarTransformIfExistFromProfileId(annaId) is not null);
    }

    /// <summary>
    /// A home whose content the editor would not produce may fail to show its furniture, but the
    /// guest must be able to enter, to see the room and to leave. The second half does the same
    /// with content that cannot be read at all.
    /// </summary>
    [Fact]
    public void A_forged_home_costs_at_most_itself()
    {
        var (anna, ben) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.ExpectsErrors("that is not his").Does(ForgeAHome);
        // [^1] takes the last creation in her list, which is the one that ForgeAHome has just
        // stored.
        town.Backend.ShowUnchecked(town.Backend.CreationsOf(anna.ProfileId)[^1].Id);

        ben.ExpectsErrors("Failed to load prop", "MyHomeViewer", "PGCDownloadingInfoBase", "TryGetUgcSnapshot").OpensProfileOf(anna.ProfileId).Clicks("Home").StandsAtHome().Sees("Mine!");
        // The scene is "home_cosy" although the model names another template. The model keeps more
        // than 1000 elements, but fewer than 250 props are built from them, and those stay within
        // the room.
        ben.Finds(() => RoomViewer.Instance!.RoomScene!.Name == "home_cosy" && CountOfFurniture() > 1000 && RoomViewer.Instance.GetAllProps().Count < 250 && RoomViewer.Instance.GetAllProps().All(IsAtHome)).Waits(1).Shows("home-forged");
        ben.ClicksProp(DoorId).StandsIn();

        anna.Does(() => StoreAHome([1, 2, 3]));
        town.Backend.ShowUnchecked(town.Backend.CreationsOf(anna.ProfileId)[^1].Id);
        // Three bytes are no room model, so the loading fails, also on the second try. Ben must
        // then end up in a public room and not on an empty screen.
        ben.ExpectsErrors("parsing failed", "ChatRoomManager").OpensProfileOf(anna.ProfileId).Clicks("Home").Clicks("Try again").StandsIn();
    }

    /// <summary>
    /// Builds 2000 elements, with five asset names in turn. Element 13, for example, gets
    /// assets[3], "no such thing", and the id 6. The ids run from 0 to 6, so they repeat without
    /// touching the door's 10. Positions, scales, colours, the number of users and the index of the
    /// default option are all out of range.
    /// </summary>
    private static Task ForgeAHome()
    {
        string[] assets = ["bench", "vyx2_my_home_shop", "spinner_fullscreen", "no such thing", "../seed/wallet"];
        var forged = new RoomModel { Name = "x", Template = "basic_vip_club", Elements = [] };
        for (var i = 0; i < 2000; i++)
        {
            forged.Elements.Add(new PropModel
            {
                AssetName = assets[i % assets.Length], InventoryId = $"{i}", Id = i % 7, Position = new(float.NaN, 1e30f, i), Scale = new(1e20f), Colors = ["red", ""],
                InteractionOptions = [new InteractionOption { Actions = [new GoToRoomAction { Name = "basic_beach" }] }], DefaultInteractionOption = 99, MaxUsers = -5, Animation = "no",
            });
        }

        return StoreAHome(new RoomModelSerializerV3().SerializeModel(forged));
    }

    /// <summary>
    /// Stores the bytes as they are, past the editor, and makes the result her default home.
    /// Without that last step the Home button in her profile would not lead a guest there. The
    /// title "Mine!" is what Ben looks for when he has arrived.
    /// </summary>
    private static async Task StoreAHome(byte[] content)
    {
        var record = new PgcData { Content = content, Texts = [], InternalDataType = UGCViewer.PgcIdentifier, Version = 3 };
        List<PgcUploadingResource> files = [new(record.ToBson(), "", UGCViewer.PgcIdentifier)];
        var stored = await Services.UgcService!.CreateUgcAsync(Current.Profile!.Id!, "MyHome", "Mine!", "Private", null, "snapshot", files, default);
        MyProfile.Instance.Attributes!.SetDefaultMyHome(stored!.Id);
        await MyProfile.Instance.SaveAttributesAdditionalData(default);
    }

    /// <summary>
    /// Both the size and the distance from the middle must stay below 20. A position with NaN fails
    /// as well, since a comparison with NaN is false.
    /// </summary>
    private static bool IsAtHome(RoomProp prop) => prop.GetBounds().Size.Length() < 20f && prop.Transform.Position.Length() < 20f;
}
