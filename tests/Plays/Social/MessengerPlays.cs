/*
 * Plays the chat between friends: filter, mute and block, lost and repeated messages, drafts that
 * outlive a chat or the game, and long histories. Most plays start with Friends, open the chat
 * with Opens, type into the field and compare the whole conversation with HasRead. HasRead wants
 * the exact list, so a message that is doubled, missing or out of order keeps it waiting until it
 * fails. The backend of the Town is told to fail, delay or lose answers right before the message
 * concerned is sent.
 */
using Engine.Input;
using Zephra.Core;
using Zephra.Social;
using Zephra.UI;

namespace Plays.Social;

public sealed class MessengerPlays : IDisposable
{
    /// <summary>
    /// The hint shown in an empty field. It serves to find the field and also as proof that nothing
    /// is written in it.
    /// </summary>
    private const string Field = "Write a message";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    /// <summary>
    /// Belongs to the program in which it is read, so it is used inside Ask. It needs an open
    /// messenger and finds the list by its component id, which has to match the one in the
    /// interface.
    /// </summary>
    private static ItemList Chat => Messenger.Instance!.GetComponentById<ItemListUI>("ef6d5069-b339-4bd7-91c2-32bbf3e30560")!.GetItemList()!;

    [Fact]
    public void Two_friends_write_to_each_other_through_the_filter_until_one_blocks()
    {
        var (anna, benny) = Friends();
        anna.Sees("Friend on the bar").Clicks("Conversations").Sees("No messages yet").Clicks("Conversations").Shows("messenger-empty").Clicks("Contacts").Sees("Pick a friend").Shows("messenger-friends");
        anna.Clicks("Write to friend").Clicks(Field).Types("hi :)").Presses(Key.Enter);
        // The typed ":)" is expected back as an emoji. A message still pending is read as "?", so
        // this passes only once the server has it.
        HasRead(anna, "hi 🙂");

        benny.Clicks("Conversations").Sees("Unread conversation").Shows("messenger-list").Clicks("Unread conversation");
        benny.Clicks(Field).Types("<b>Hello</b>, shall we meet at the fountain and then walk to the beach together?").Presses(Key.Enter);
        // The tags have to be seen as plain text, not applied as markup.
        anna.Sees("<b>Hello</b>").Types("you are stupid").Presses(Key.Enter);
        benny.Sees("you are ######").Types(":D").Presses(Key.Enter).ResizesTheWindow(540, 960).Clicks("Why filtered").Sees("Anna").Shows("messenger-phone");
        Assert.DoesNotContain(benny.Texts, text => text.Contains("stupid"));
        anna.Shows("messenger-chat").Clicks("Why filtered").Sees("stupid").Shows("messenger-filtered");

        anna.Types("half a line", into: Field);
        town.Backend.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromMinutes(2));
        anna.Sees("No chat for 2 min").Presses(Key.Escape).Sees("You can write again in ").DoesNotSee("half a line").Shows("messenger-muted");
        // The mute lasts two minutes, so three put the clock past its end. The draft hidden
        // meanwhile must then be back in the field, where it is selected to be overwritten.
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(3));
        anna.HearsTheTime().Clicks("half a line").Presses(Key.A, KeyModifiers.Control);

        anna.Types($"It is {Player.Password}").Presses(Key.Enter).Sees("looks like your password").Clicks("I understand");
        anna.Clicks("Chat settings").Sees("tell an adult").Shows("messenger-settings").Clicks("Back").Sees("<b>Hello</b>");
        // The refused text is still in the field, which is therefore found by it. The new words
        // take its place.
        anna.Types("dumb idea", into: $"It is {Player.Password}").Presses(Key.Enter).Sees("#### idea").Clicks("Back").Sees("Read conversation").Sees("#### idea").Shows("messenger-list-read");
        // Waiting for the later message first gives the check its worth: had the password been
        // sent before it, it would be there by now.
        Assert.DoesNotContain(benny.Sees("#### idea").Texts, text => text.Contains(Player.Password));

        benny.Clicks("Report").ChoosesToBlock(anna);
        benny.Sees("You cannot write to this player").DoesNotSee(Field);
        anna.Clicks("Read conversation").Sees("You cannot write to this player").Shows("messenger-blocked");
    }

    [Fact]
    public void A_message_arrives_once_and_in_order_or_its_writer_is_told_and_keeps_it()
    {
        var (anna, benny) = Friends();
        anna.ExpectsErrors("SendMessageRequest");
        // The second Enter must not send "one" again.
        Opens(anna, benny).Clicks(Field).Types("one").Presses(Key.Enter).Presses(Key.Enter);
        // Waiting for the hint makes sure that the field has been emptied before the next line is
        // typed.
        foreach (var line in (string[])["two", "three"])
            anna.Sees(Field).Types(line).Presses(Key.Enter);
        HasRead(anna, "one", "two", "three");
        HasRead(Opens(benny, anna), "one", "two", "three");

        town.Backend.Fail("/history");
        anna.Types("four").Presses(Key.Enter).Sees("message didn't arrive").Clicks("OK").DoesNotSee("message didn't arrive");
        // The failed message is back in the field and not in the chat, so the list still ends with
        // "three".
        HasRead(anna.Sees("four"), "one", "two", "three");
        anna.Clicks("Send");
        HasRead(benny, "one", "two", "three", "four");

        // Put into the backend without word to either program. Benny gets it when he connects
        // again, while Anna's connection holds, which is why "unheard" is missing from her lists
        // below.
        town.Backend.AddMessages(anna.ProfileId, benny.ProfileId, "unheard");
        town.Backend.DropSockets(benny.ProfileId);
        HasRead(benny, "one", "two", "three", "four", "unheard");

        // The message arrives but its answer does not. "five" must still appear once on both
        // sides.
        town.Backend.LoseAnswerOnce("/history");
        anna.Types("five", into: Field).Presses(Key.Enter);
        HasRead(anna, "one", "two", "three", "four", "five");
        HasRead(benny, "one", "two", "three", "four", "unheard", "five");

        // Nobody can say whether this one has arrived, so it is sent again, under the same id.
        town.Backend.LoseAnswers("/history");
        town.Backend.FailOnce("/history", 404);
        anna.ExpectsErrors("GetMessagesRequest").Types("six", into: Field).Presses(Key.Enter).Sees("message didn't arrive").Clicks("OK").Sees("six").Clicks("Send");
        HasRead(anna, "one", "two", "three", "four", "five", "six");
        HasRead(benny, "one", "two", "three", "four", "unheard", "five", "six");

        anna.Types("half a line", into: Field);
        town.Backend.FailOnce("/history", 404);
        town.Backend.DropSockets(anna.ProfileId);
        anna.Sees("Something went wrong").Clicks("OK");
        // The draft has to survive the failed reload, and then closing the chat as well.
        // DoesNotSee waits until the chat has gone, so that the next look cannot find the old
        // field.
        Opens(anna, benny, written: "half a line").Types(", another").Sees("half a line, another").Clicks("Close").DoesNotSee("half a line, another");
        Opens(anna, benny, written: "half a line, another");
    }

    [Fact]
    public void What_did_not_arrive_before_the_game_ended_stands_in_its_field_the_next_time()
    {
        var (anna, benny) = Friends();
        Opens(anna, benny).Clicks(Field).Types("one").Presses(Key.Enter);
        // With "one" settled, the next message is the only one under way when the game is killed.
        HasRead(anna, "one");

        // The answer to this one takes longer than the game goes on.
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(60));
        anna.Types("See you at five!").Presses(Key.Enter).Waits(0.5).IsKilled();
        town.Backend.AnswerAfter(TimeSpan.Zero);
        anna.StartsTheGame().StandsIn();
        Opens(anna, benny, written: "See you at five!").Clicks("Send");
        // The message must be there once, even if the first attempt had reached the server before
        // the game ended.
        HasRead(anna, "one", "See you at five!");
        HasRead(Opens(benny, anna), "one", "See you at five!");

        anna.Types("half a line", into: Field).Clicks("Close").DoesNotSee("half a line").Clicks("Settings").Clicks("Log out").Clicks("Accept").Sees("Hello again!").Clicks("login").GivesPassword().StandsIn();
        // Expects the hint, so the field must be empty: unlike a killed game, logging out drops
        // the draft.
        Opens(anna, benny);
    }

    [Fact]
    public void A_long_chat_scrolls_back_to_its_first_message_and_a_fast_writer_is_slowed_down()
    {
        var (anna, benny) = Friends();
        string[] lines = [.. Enumerable.Range(1, 160).Select(number => $"Line {number}.")];
        town.Backend.AddMessages(benny.ProfileId, anna.ProfileId, lines);

        // The pointer is put on the chat because the wheel is turned there.
        Opens(anna, benny).Sees("Line 160.").PointsAt("Line 160.");
        anna.Until(() => anna.TurnsTheWheel(20).Texts.Contains("Line 1.") ? null : "has not come to the first line");
        // All 160 lines must be there in order, so the parts loaded while scrolling may neither
        // overlap nor leave gaps.
        HasRead(anna, lines);

        anna.ExpectsErrors("quotaExceeded").Clicks(Field);
        // Sends as many messages as it takes, so the play does not depend on the size of the
        // limit.
        anna.Until(() => anna.Types("hey").Presses(Key.Enter).Texts.Any(text => text.Contains("Not so fast")) ? null : "is not slowed down");
        anna.DoesNotSee("Not so fast");

        // On a bad line, the answer whether Benny reads messages comes after she has chosen Carla.
        var (bennyId, carlaId) = (benny.ProfileId, town.Backend.AddLookalike(anna.ProfileId, "Carla"));
        town.Backend.Befriend(anna.ProfileId, carlaId);
        // Loads Carla's profile beforehand, while answers are quick, so that choosing her later
        // finds it at hand.
        anna.Clicks("Close").DoesNotSee(Field).Does(() => Profile.LoadProfileAsync(carlaId, default));
        town.Backend.AnswerAfter(TimeSpan.FromSeconds(2));
        anna.Does(() => Chooses(bennyId)).Waits(0.3);
        town.Backend.AnswerAfter(TimeSpan.Zero);
        // Benny's answer takes two seconds, of which about 0.3 have passed. Three more let it come
        // in, and it must not replace Carla. The check after them is a plain Assert, as a wait
        // could be met too early.
        anna.Does(() => Chooses(carlaId)).Finds(() => Messenger.IsOpenWith(carlaId)).Waits(3);
        Assert.True(anna.Ask(() => Messenger.IsOpenWith(carlaId)));
    }

    private static Task Chooses(string friendId)
    {
        // Only publishes the choice and does not wait for the chat to open, which lets a second
        // choice overtake the first.
        EventBus.Instance.Publish(new MessengerEvent(MessengerEventType.OPEN_MESSENGER_WITH_PROFILE, ProfileManager.Instance.GetOrCreateProfile(friendId)!));
        return Task.CompletedTask;
    }

    /// <param name="written">What stands in the field.</param>
    private static Player Opens(Player player, Player partner, string written = Field)
    {
        // Taken before Does, outside the program of the player who opens the chat.
        var partnerId = partner.ProfileId;
        return player.Does(async () => Messenger.Open((await Profile.LoadProfileAsync(partnerId, default))!, "Back")).Sees(written);
    }

    /// <summary>Waits until the open chat holds just these messages, all as the server has them.</summary>
    internal static void HasRead(Player player, params string[] expected) => player.Until(() =>
        player.Ask(() => Chat.GetModels().Cast<MessengerMessage>().Select(message => message.IsPending ? "?" : message.GetMessageContent()!).ToArray()) is var read &&
        read.SequenceEqual(expected) ? null : $"has read {string.Join(", ", read)}");

    private (Player Anna, Player Benny) Friends()
    {
        var (anna, benny) = (town.Registered("Anna"), town.Registered("Benny"));
        town.Backend.Befriend(anna.ProfileId, benny.ProfileId);
        return (anna, benny);
    }
}
