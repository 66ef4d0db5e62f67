/*
 * Lets two players talk in a room and checks what each of them gets to see: bubbles, history,
 * filtered words, warnings, name tags and moving mouths. The tests act through Player, while the
 * helpers at the end run inside a player's game, where Room and App.Scenes mean that player's own.
 * Two of these helpers are measurements that run over many frames. They are started before the
 * deed that they observe, and their results are collected after it.
 */
using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Skeletons;
using Vyx2.Avatars;
using Vyx2.Rooms;
using Zephra.Core;

namespace Plays.Rooms;

public sealed class ChatPlays : IDisposable
{
    private const string Field = "Say something nice";
    /// <summary>
    /// Holds one closed and one open tag; the players must read it exactly like this, as text and
    /// not as formatting.
    /// </summary>
    private const string Tagged = "<size=300>Hi</size> <b>you";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    /// <summary>
    /// Looked up at each use, so it follows her into another room; she must be standing in one.
    /// </summary>
    private static ChatRoomController Room => CurrentMultiplayerChatRoom.Value!;

    [Fact]
    public void A_guest_registers_to_chat_and_both_read_up_on_what_was_said()
    {
        var anna = town.Registered("Anna").WalksTo(-1.5f, 4.75f);
        var annaId = anna.ProfileId;
        var benny = town.Newcomer("Benny").SignsUp().StandsIn();
        benny.Clicks("Chat history").Sees("It is still quiet here.").Presses(Key.Escape).Clicks("Blocker").Sees("to chat with others").Shows("chat-guest").Clicks("close").DoesNotSee("to chat with others");

        // No game goes on behind the questions.
        benny.Clicks("World Map").Clicks("Mini-games").Clicks("Breakfast Quiz").Sees("Waiting for more players …").Clicks("Blocker").Registers().DoesNotSee("Your avatar is yours now").StandsIn();

        // Started before Anna writes, since the movement could be over by the time "Hello" has
        // been seen.
        var talking = benny.Ask(() => WatchesTalk(annaId));
        anna.Clicks(Field).Sees("Stay safe").Shows("chat-stay-safe").Types("Hello :)").Presses(Key.Enter);
        benny.WaitsFor(talking);
        benny.Sees("Hello 🙂");
        anna.Sees("Hello 🙂").Types(Tagged).Presses(Key.Enter);
        benny.Sees(Tagged).Types("What a stupid <b>fountain, it has made my new shoes all wet", into: Field).Presses(Key.Enter);
        anna.Sees("What a ###### <b>fountain").Waits(0.3).Picture("chat-bubbles");

        anna.Types($"It is {Player.Password}").Presses(Key.Enter).Sees("looks like your password").DoesNotSee("Send anyway").Shows("chat-password").Clicks("I understand");
        // Her password line is still in the field after the warning, so Ctrl+A selects it and the
        // new words replace it. These may be sent after a question, which the password was not.
        anna.DoesNotSee("looks like your password").Presses(Key.A, KeyModifiers.Control).Types("otters are cute").Presses(Key.Enter).Clicks("Send anyway");
        benny.Sees("otters are cute").ResizesTheWindow(540, 960);

        // Benny is no friend of hers, so nobody tells him of her new picture.
        anna.OpensTheWardrobe().TriesOn("tag_top", "top_dino").Clicks("Done Button").Clicks("Show me").Clicks("Buy").DoesNotSee("Done").StandsIn();
        foreach (var player in (Player[])[anna, benny])
        {
            player.Clicks("Chat history").Shows($"chat-history-{player.Name}");
            // Neither history may hold the password or show raw colour tags, not even in what was
            // filtered.
            Assert.DoesNotContain(player.Texts, text => text.Contains(Player.Password));
            Assert.DoesNotContain(player.Texts, text => text.Contains("<color"));
            player.PointsAt("Why filtered").TurnsTheWheel(3).TurnsTheWheel(3).Sees("Hello 🙂").Sees(Tagged).TurnsTheWheel(-5);
            // Benny, who wrote the word, sees it in the explanation; Anna is told in German whose
            // words were filtered.
            player.Does(SpeakGerman).Clicks("Why filtered").Sees(player == benny ? "stupid" : "Manche Wörter von Benny").Shows($"chat-filtered-{player.Name}");
        }
    }

    [Fact]
    public void On_a_slow_line_a_message_is_sent_once_and_what_is_typed_meanwhile_stays()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        anna.Clicks(Field).Sees("Stay safe");

        town.Backend.AnswerAfter(TimeSpan.FromSeconds(3));
        // The second Enter comes while the first is waiting for its answer and must not send the
        // line again; what she types next must remain in the field.
        anna.Types("Otters are cute").Presses(Key.Enter).Waits(0.5).Presses(Key.Enter).Types("Is anybody here?");
        // The second of waiting gives a doubled line time to arrive before the lines are counted.
        benny.Clicks("Chat history").Sees("Otters are cute").Waits(1).Finds(() => App.Scenes.FindAll<ChatFeedMessageRenderer>().Count() == 1, "a single line");

        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.Presses(Key.Enter);
        benny.Sees("Is anybody here?");

        // The room refuses without a word what comes too soon after other lines.
        anna.Does(SayTwentyLines).Finds(() => App.Scenes.Find<SendChatMessage>()!.InputField!.Text.StartsWith("Otter"), "what nobody has got");
    }

    [Fact]
    public void A_name_is_shown_as_it_is_written_and_keeps_up_with_the_camera()
    {
        var anna = town.Registered("Anna");

        anna.Does(() =>
        {
            Vyx2.Account.Current.Profile!.SetName("<b>Anna");
            return Task.CompletedTask;
        }).Sees("<b>Anna");

        // The measuring begins first and the drag ends it; the tag may then have been half a pixel
        // away from its place at most.
        var lag = anna.Ask(LongestLagOfName);
        Assert.InRange(anna.PointsAt(400, 250).DragsBy(300, 100).WaitsFor(lag), 0, 0.5f);
    }

    /// <summary>
    /// Sends a line every two frames, quicker than the room accepts, so that some are refused and
    /// come back to the field.
    /// </summary>
    private static async Task SayTwentyLines()
    {
        for (var line = 1; line <= 20; line++)
        {
            App.Scenes.Find<SendChatMessage>()!.InputField!.Text = $"Otter {line}";
            App.Input.FeedKey(Key.Enter, down: true);
            App.Input.FeedKey(Key.Enter, down: false);
            await App.Loop.NextFrame();
            await App.Loop.NextFrame();
        }
    }

    /// <summary>In pixels, while the camera moves by a tenth of the picture.</summary>
    private static async Task<float> LongestLagOfName()
    {
        var (avatar, tag) = (Room.GetControlledRoomAvatar()!, Room.AvatarNames.GetAvatarName(Room.GetMyAvatarId())!.RectTransform);
        Vector2 Seen() => App.Stage.MainCamera!.WorldToViewport(avatar.Position).AsVector2();
        var (start, longest) = (Seen(), 0f);
        // Units of the tag per unit of the picture: a tag at 640 over an avatar at 0.5 gives 1280.
        // It takes the tag to be in its right place at the start, and neither coordinate may be 0.
        var canvas = tag.AnchoredPosition / start;
        // Ends when the avatar has moved by a tenth of the picture, so without a drag it would run
        // on.
        while (Vector2.Distance(start, Seen()) < 0.1f)
        {
            await App.Loop.NextFrame();
            // Both positions are compared at the end of the frame, when the camera and the tag
            // have had their turn; earlier, one could be a frame behind the other.
            await App.Loop.EndOfFrame();
            longest = MathF.Max(longest, Vector2.Distance(tag.AnchoredPosition, Seen() * canvas));
        }

        return longest;
    }

    /// <summary>For a short word her mouth moves no longer than a second.</summary>
    private static async Task<bool> WatchesTalk(string profileId)
    {
        await App.Loop.Until(() => Talks(profileId));
        // The value says nothing in itself; it gives WaitsFor a result to wait for.
        return true;
    }

    /// <summary>
    /// True if the current animation on at least one track has "talk" in its name. A missing
    /// avatar, a missing animator or an empty track counts as silence and raises no error.
    /// </summary>
    private static bool Talks(string profileId) =>
        Room.GetAvatarTransformIfExistFromProfileId(profileId)?.Get<SkeletonAnimator>()?.Tracks is { } tracks
        && Enum.GetValues<TrackType>().Any(track => tracks.GetCurrent((int)track)?.Animation.Name.Contains("talk") == true);

    private static Task SpeakGerman()
    {
        // The language stays changed for the rest of that player's game, so this comes after the
        // checks of English words.
        Managers.LocalizationManager.LoadLanguage("de_de");
        return Task.CompletedTask;
    }
}
