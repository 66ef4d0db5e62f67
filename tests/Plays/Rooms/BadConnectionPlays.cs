/*
 * Shows what becomes of a player when her line breaks, crawls or swallows messages, and when a
 * room refuses her, is gone or never answers. Trouble comes in three ways: the player drops her
 * own line, the town's backend fails or is stopped, or a SlowLine stands between game and server.
 * The tests with a SlowLine build their own Town, because its address has to be replaced before
 * the player registers. The others share the field that xUnit creates afresh for each test. What
 * she typed, where she stands and what she paid are then compared with what the server or another
 * player knows.
 */
using Engine;
using Engine.Input;
using Vyx2.Account;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Net;
using Zephra.Social;

namespace Plays.Rooms;

public sealed class BadConnectionPlays : IDisposable
{
    /// <summary>
    /// Within this class the constant hides the type Vyx2.Rooms.WayBack, which is why the tests
    /// write that type out in full.
    /// </summary>
    private const string WayBack = "Are you still there?";
    private const string BadLine = "No connection";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_player_whose_line_breaks_for_a_moment_is_back_at_her_place_without_a_word()
    {
        // Benny is the witness: he runs his own game, so what he sees of Anna has come through the
        // server.
        var (anna, benny) = (town.Anybody("Anna").WalksTo(-4.5f, 1), town.Registered("Benny"));
        // Noted after the walk and before the break, so it is the place that she must still have
        // afterwards.
        var place = anna.Place;

        anna.LosesTheLine().DoesNotSee(WayBack).DoesNotSee(BadLine).Sees("Benny");

        benny.SeesStanding(anna, place.X, place.Z);
        anna.WalksTo(-1.5f, 4.75f);
        benny.SeesStanding(anna, anna.Place.X, anna.Place.Z);
        // Two avatars, hers and Benny's: a figure left over from before the break would make
        // three.
        Assert.Equal(2, anna.Ask(() => App.Scenes.FindAll<RoomAvatar>().Count()));
    }

    [Fact]
    public void Whoever_is_there_when_she_is_back_appears_in_his_clothes_although_nobody_answers_at_first()
    {
        var (anna, benny) = (town.Registered("Anna").ExpectsErrors(""), town.Registered("Benny").ExpectsErrors("ordered"));
        // The number of clothes is taken from Benny's own game, as the measure for what Anna's
        // game has to load.
        var (bennyId, clothes) = (benny.ProfileId, benny.Ask(() => AvatarModelHelper.Own!.GetItemCount()));

        // One kind of request is made to fail in each round, and the break makes Anna's game build
        // Benny anew under that failure.
        foreach (var path in new[] { $"{bennyId}/games/", "/profiles/content/", "/ugccdn/" })
        {
            town.Backend.Fail(path);
            // The number of items in the model is not enough, since the model can be complete
            // before the figure is; the skin must have been updated, too.
            anna.LosesTheLine().Finds(() => CurrentMultiplayerChatRoom.Value!.GetAvatarTransformIfExistFromProfileId(bennyId)?.Get<SkeletalAvatarRenderer>() is
                { AvatarHasUpdatedSkinOnce: true } figure && ((VyxAvatarModel)figure.GetModel()!).GetItemCount() == clothes, $"Benny in his clothes after {path}");
        }
    }

    [Fact]
    public void Where_every_word_takes_seconds_she_still_gets_from_room_to_room()
    {
        using var far = new Town { Pace = 4 };
        // The line takes the real address first, and the town then gives out the line's address.
        // The other way round, the line would lead to itself, and after Registered it would come
        // too late for her game.
        using var line = new SlowLine(far.Address);
        far.Address = line.Address;
        var anna = far.Registered("Anna");

        // The delay is divided by the town's pace: 1.5 / 4 = 0.375 seconds on the clock. It starts
        // after she has registered, so that part runs at full speed.
        line.Delay = TimeSpan.FromSeconds(1.5) / far.Pace;
        anna.Clicks("World Map").Clicks("Beach").StandsIn("basic_beach").LosesTheLine().StandsIn("basic_beach").DoesNotSee("Code: 3812");

        // Whether she may write is asked anew after each break.
        anna.Types("Slow here", into: "Say something nice").Presses(Key.Enter);
        // Asked once and not through Finds, so the field has to be empty by now, however long the
        // answer takes.
        Assert.True(anna.Ask(HasSaidAll));
        anna.Sees("Slow here").OpensTheWardrobe().Clicks("Close Button").Waits(6);
        // Six seconds with an open and closed wardrobe behind her must not have been taken for a
        // broken line.
        Assert.DoesNotContain(BadLine, anna.Texts);
        anna.StandsIn("basic_beach");

        // No machine notices at once that its line is dead.
        line.Delay = TimeSpan.Zero;
        // The words are typed while the line still works, so that nothing but the sending of them
        // falls into the gap.
        anna.ExpectsErrors("").Types("Sunny here", into: "Say something nice").Presses(Key.Enter).Finds(HasSaidAll, "an empty field").Types("Come to the beach!", into: "Say something nice");
        line.LosesRequests = true;
        anna.Presses(Key.Enter).Finds(HasSaidAll, "an empty field");
        line.LosesRequests = false;
        // The lost words are in sight again and unsent, so she clicks them and presses Enter once
        // more; the field empties when they are on their way.
        anna.Sees("Come to the beach!").StandsIn("basic_beach").Clicks("Come to the beach!").Presses(Key.Enter).Finds(HasSaidAll, "an empty field");
    }

    /// <summary>
    /// Her line is fine here and just the return into the room hangs, so she must be told after a
    /// while and not wait for ever.
    /// </summary>
    [Fact]
    public void If_only_the_server_of_her_room_is_gone_she_reads_so_after_a_while()
    {
        using var quick = new Town { Pace = 4 };
        quick.Registered("Anna").Does(static () =>
        {
            // The attempt handed over has no end of its own: a delay with an infinite timeout
            // finishes by its token alone. The message can therefore come only from WayBack losing
            // patience.
            new Vyx2.Rooms.WayBack(token => Task.Delay(Timeout.Infinite, token), () => true, () => CancellationToken.None).Go(default).Detach("The way back has failed");
            return Task.CompletedTask;
        }).Sees(BadLine);
    }

    /// <summary>
    /// A line that vanished without an error may be sent twice, by the game and by her. Her own
    /// chat feed is recorded from the start, and in the end it must hold the words a single time.
    /// </summary>
    [Fact]
    public void What_she_says_again_after_a_silent_break_is_said_once()
    {
        using var far = new Town();
        using var line = new SlowLine(far.Address);
        far.Address = line.Address;
        var said = new List<string>();
        var anna = far.Registered("Anna").ExpectsErrors("").Does(() =>
        {
            // The list is filled from within the game and read by the test at the end, after the
            // long wait.
            EventBus.Instance.BindToEvent<ChatFeedEvent>(e => said.Add(((ChatFeedMessagePayload)e.Payload!).Message));
            return Task.CompletedTask;
        });

        // Her first line waits for the answer whether she may write, which never comes. On a slow machine, her line is given up before she arrives.
        // Where she wants to go is lost, too, once it has left her machine.
        anna.Types("Come to the beach!", into: "Say something nice");
        line.LosesRequests = true;
        // The empty field shows that the words have left it while requests are being lost; the
        // line must not be mended before that.
        anna.Presses(Key.Enter).Finds(HasSaidAll, "an empty field").ClicksFloor(-1.5f, 4.75f).Waits(1);
        line.LosesRequests = false;
        // She waits for her words to come back into the field before she sends them again. The ten
        // seconds leave room for a late second copy.
        anna.Finds(() => !HasSaidAll(), "her words").StandsIn().Clicks("Come to the beach!").Presses(Key.Enter).Waits(10);

        Assert.Equal(["Come to the beach!"], said);
    }

    /// <summary>
    /// Two purchases fail in opposite ways: the first is paid but its answer is lost, the second
    /// never reaches the server. The surprise costs 50 coins, so 500 become 450 and must stay
    /// there.
    /// </summary>
    [Fact]
    public void A_surprise_whose_answer_is_lost_is_shown_later_and_one_that_was_never_ordered_costs_nothing()
    {
        using var far = new Town { Pace = 4 };
        using var line = new SlowLine(far.Address);
        far.Address = line.Address;
        var anna = far.Registered("Anna").ExpectsErrors("").Does(() => ChatRoomManager.Instance.Visit("star_gulf_isle")).StandsIn("star_gulf_isle");

        anna.ClicksProp(40).Clicks("buybutton_01").Sees("Buy a surprise?");
        line.LosesAnswers = true;
        // The balance is read from the backend, since her game cannot know of the payment yet. If
        // the line were mended earlier, the answer might get through after all.
        anna.Clicks("BuyBtn").Until(() => far.Backend.BalanceOf(anna.ProfileId, "soft") == 450 ? null : "has not paid");
        line.LosesAnswers = false;
        anna.Sees("Hooray!").Clicks("Hooray!").StandsIn("star_gulf_isle");

        anna.ClicksProp(40).Clicks("buybutton_01").Sees("Buy a surprise?");
        line.LosesRequests = true;
        // The request needs time to leave and be lost before the line works again.
        anna.Clicks("BuyBtn").DoesNotSee("Buy a surprise?").Waits(1);
        line.LosesRequests = false;
        anna.Sees("Nothing was bought").Picture("surprise-not-bought");
        // Still 450: a second payment would have left 400.
        Assert.Equal(450, far.Backend.BalanceOf(anna.ProfileId, "soft"));
    }

    /// <summary>
    /// Her game holds attributes that are older than the server's. After the break it must read the
    /// new ones, and saving her place later must not write the old value over them.
    /// </summary>
    [Fact]
    public void What_another_machine_has_changed_meanwhile_is_not_put_back()
    {
        var anna = town.Anybody("Anna").WalksTo(-4.5f, 1).Waits(3).Does(SaveElsewhere);

        anna.LosesTheLine().Finds(() => MyProfile.Instance.Attributes!.WAYD == "status", "what the other machine has saved");

        // The place is saved explicitly and the game restarted, so the value checked last is one
        // that has been read from the server again.
        anna.WalksTo(-1.5f, 4.75f).Does(SavePlace).Restarts().StandsIn().Finds(() => MyProfile.Instance.Attributes!.WAYD == "status", "the same after the restart");

        static Task SavePlace() => CurrentMultiplayerChatRoom.Value!.SaveMyPosition(default);
    }

    /// <summary>
    /// Here no break makes the game read anew, so it logs out with its old attributes. Both must
    /// survive: the place it knows itself and the status that was saved elsewhere.
    /// </summary>
    [Fact]
    public void Who_logs_out_where_nothing_was_heard_of_another_machine_leaves_what_it_has_changed()
    {
        var anna = town.Registered("Anna").WalksTo(-4.5f, 1).Waits(3).Does(SaveElsewhere);

        var place = anna.WalksTo(-1.5f, 4.75f).Place;
        anna.Clicks("Settings").Clicks("Log out").Clicks("Accept").Sees("Hello again!").Clicks("login").GivesPassword();

        anna.StandsIn().SeesStanding(anna, place.X, place.Z).Finds(() => MyProfile.Instance.Attributes!.WAYD == "status", "what the other machine has saved");
    }

    [Fact]
    public void Who_stays_cut_off_is_told_of_the_line_and_comes_back_with_it()
    {
        // Typed but not sent; the words have to be there still when she returns.
        var anna = town.Registered("Anna").ExpectsErrors("").Types("Otters are cute", into: "Say something nice");

        town.StopBackend();
        // The picture and the click wait until no attempt to return is running, so that "Try
        // again" starts a new one.
        anna.Sees(BadLine).DoesNotSee(WayBack).Finds(() => !Vyx2.Rooms.WayBack.IsUnderWay).Waits(0.5).Picture("room-connection-lost");
        // With the backend still down, the notice has to go away and come back, which shows that a
        // new attempt was made and failed.
        anna.Clicks("Try again").DoesNotSee(BadLine).Sees(BadLine);
        town.StartBackend();

        // She clicks nothing after the backend has started: the game must find its way back by
        // itself.
        anna.StandsIn().DoesNotSee(BadLine).Sees("Otters are cute").WalksTo(-4.5f, 1);
    }

    [Fact]
    public void Who_chooses_another_room_on_her_way_back_into_the_lost_one_ends_there()
    {
        var anna = town.Anybody("Anna");

        anna.Does(() =>
        {
            // Her wish comes first and the return to the old room right after it. Just the wish is
            // handed back, so the step ends with her arrival, whatever the detached return does.
            var wish = ChatRoomManager.Instance.Visit("basic_beach");
            CurrentMultiplayerChatRoom.Value!.ReturnToRoom(default).Detach("The way back has failed");
            return wish;
        });

        anna.StandsIn("basic_beach").Waits(2).StandsIn("basic_beach").DoesNotSee("OK");
        // The plaza as the previous room shows that she went straight from there to the beach and
        // was not sent through another room.
        Assert.Equal("basic_plaza", anna.Ask(() => ChatRoomManager.Instance.PreviousRoomType));

        anna.Does(async () =>
        {
            var wish = ChatRoomManager.Instance.Visit("basic_forest");
            // In this round the old room is requested again when the join has already begun, so
            // the two really overlap.
            await App.Loop.Until(() => ChatRoomManager.Instance.IsJoining);
            await ChatRoomManager.Instance.ReRequestRoom(LastChatRoomRequest.Value, default);
            await wish;
        });
        anna.StandsIn("basic_forest").Waits(2).StandsIn("basic_forest").DoesNotSee("OK");

        // Her game could be killed at any moment.
        anna.Until(() => anna.WaitsFor(anna.Ask(FindSavedRoom)) is var saved && saved == "basic_forest" ? null : $"would come back to {saved}");

        // Asks the server and not the game's memory, because a restart after a crash would begin
        // with what is stored there.
        static async Task<string?> FindSavedRoom() =>
            new VYX2ProfileAttributes((await new GetProfileAttributesRequest(MyProfile.Instance.Attributes!.ProfileId!).Send(default))!).ChatRoomPositionData?.RoomType;
    }

    [Fact]
    public void A_refused_first_room_can_be_tried_again_as_often_as_it_takes()
    {
        // The game is closed before the refusals are ordered, so they meet the first reservation
        // of the next start.
        var anna = town.Anybody("Anna").ClosesTheGame().ExpectsErrors("Reservation");
        for (var refusal = 0; refusal < 3; refusal++)
            town.Backend.FailOnce("/reservations", 404);

        anna.StartsTheGame().Sees("Code: 3812").Waits(0.5).Picture("room-refused");

        anna.Clicks("Try again").Waits(1).Clicks("Try again").StandsIn().WalksTo(-4.5f, 1);
    }

    [Fact]
    public void A_room_server_that_never_answers_ends_the_join_with_a_way_to_the_same_room()
    {
        // Port 0 lets the system choose a free one. The listener never accepts anybody, so a
        // connection may open but gets no answer.
        using var silent = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, 0);
        silent.Start();
        // The address can be built only after Start, when the port is known.
        var address = $"http://{silent.LocalEndpoint}";
        var anna = town.Anybody("Anna");

        anna.Does(async () =>
        {
            // Three seconds of patience for this one join keep the test short; 30 are set
            // afterwards, so that "Try again" has time to succeed.
            ChatRoomManager.Instance.Patience = 3;
            // This answer is made by hand and names basic_beach with the silent address, so the
            // retry must ask for the same room anew to get a server that works.
            var place = new JoinChatRoomResponse { ResponseCode = 200, ResourceName = "basic_beach", ConnectionInfo = new() { ServerUrl = address, RoomId = "1", RoomType = "chatroom" } };
            await ChatRoomManager.Instance.JoinRoom(place, default);
            ChatRoomManager.Instance.Patience = 30;
        });

        anna.Sees("Code: 3812").Clicks("Try again").StandsIn("basic_beach").WalksTo(-4.5f, 1);
    }

    [Fact]
    public void A_line_that_is_gone_for_some_seconds_does_not_end_the_way_into_a_room()
    {
        var anna = town.Anybody("Anna").ExpectsErrors("");

        town.StopBackend();
        anna.Does(() =>
        {
            var place = new JoinChatRoomResponse { ResponseCode = 200, ResourceName = "basic_plaza", ConnectionInfo = new() { ServerUrl = "http://127.0.0.1:9", RoomId = "1", RoomType = "chatroom" } };
            // Detached, because the step has to return for the backend to be started two seconds
            // later; waiting for the join here would keep the line down.
            ChatRoomManager.Instance.JoinRoom(place, default).Detach("The way into the room has failed");
            return Task.CompletedTask;
        }).Waits(2);
        town.StartBackend();

        anna.StandsIn().DoesNotSee("Code: 3812").WalksTo(-4.5f, 1);
    }

    [Theory]
    [InlineData(LoadMode.UGC)]
    [InlineData(LoadMode.Asset)]
    public void A_saved_room_that_is_gone_leads_to_the_plaza(LoadMode mode)
    {
        var number = (int)mode;
        // Writes a room that does not exist into her saved position, once for each load mode, and
        // then has the game start from it.
        var anna = town.Anybody("Anna").ExpectsErrors("UGCInfo").Does(() =>
        {
            var room = CurrentMultiplayerChatRoom.Value!;
            (room.CurrentRoomType, room.CurrentLoadMode) = ("gone", (LoadMode)number);
            return room.SaveMyPosition(default);
        });

        anna.Restarts().StandsIn();
    }

    [Fact]
    public void A_reservation_alone_does_not_change_the_room_that_a_player_comes_back_to()
    {
        var anna = town.Anybody("Anna");

        // A reservation is requested without joining, so the last request must still name the
        // plaza.
        anna.Does(() => ChatRoomManager.Instance.SendRequest(new JoinChatRoomRequest { ResourceName = "basic_beach" }, default));

        Assert.Equal("basic_plaza", anna.Ask(() => LastChatRoomRequest.Value!.ResourceName));
    }

    /// <summary>
    /// The field keeps words that have not been sent, so an empty one means that they were handed
    /// over, though not that they arrived. The chat field must be in the scenes.
    /// </summary>
    private static bool HasSaidAll() => App.Scenes.Find<SendChatMessage>()!.InputField!.Text.Length == 0;

    /// <summary>
    /// Plays the other machine: sends changed attributes straight to the server, past the game's
    /// own MyProfile. The tests then wait until MyProfile shows the status, too.
    /// </summary>
    private static Task SaveElsewhere()
    {
        var stored = new VYX2ProfileAttributes(MyProfile.Instance.Attributes!);
        stored.SetWAYD("status");
        return Services.ProfileService.UpdateProfileAttributesAdditionalData(stored.ProfileId!, stored.GenerateAdditionalData()).Send(default);
    }
}
