/*
 * Follows one child through the chat, friends, messages, profile, comments and home name fields
 * while the backend changes what she may do. Her parents' yes or no and the mutes come from
 * town.Backend, in the middle of her typing. After each change the play checks the notice in the
 * field, and that hidden words come back once writing is allowed.
 */
using Engine.Input;
using Vyx2.Hud;
using Vyx2.Rooms;
using Zephra.Core;

namespace Plays.Social;

/// <summary>What stands in the fields of players who may not write, and what becomes of their words when that changes.</summary>
public sealed class WritingPlays : IDisposable
{
    private const string AskForChat = "Ask your parents, then you can chat";
    private const string AskForWords = "Ask your parents, then you can write";
    private const string Comment = "Write something nice";
    private const string Line = "Say something nice";

    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_child_reads_in_each_field_what_opens_it_and_keeps_her_words_when_that_changes()
    {
        var eva = town.Child("Evalina").Sees(AskForChat).Shows("writing-child-room");
        eva.Clicks("Blocker").Sees("To chat, you need a yes").Clicks("Later").DoesNotSee("To chat");
        eva.Clicks("Friends").Sees("Ask your parents, then you can make friends").Shows("writing-child-friends").Clicks("Ask my parents").Sees("To make friends, you need a yes").Clicks("Later").Presses(Key.Escape);
        eva.Clicks("Conversations").Sees(AskForChat).Sees("Ask my parents").DoesNotSee("New message").Shows("writing-child-messages").Clicks("Close");
        eva.Clicks("Profile").Sees(AskForWords).Shows("writing-child-profile").Clicks("Close profile");

        // Opens the news directly and wraps the result in a finished task, since Does expects one.
        eva.Does(() => Task.FromResult(new NewsCenter().Open())).Clicks("Comments Button").Sees(AskForWords).Shows("writing-child-comments");
        eva.Clicks(AskForWords).Sees("To write comments, you need a yes").Clicks("Later");
        town.Backend.AcceptTermsAsParent(eva.ProfileId);
        eva.Types("Ahoy", into: Comment);
        town.Backend.Sanction(eva.ProfileId, "muteforminutes", TimeSpan.FromMinutes(2));
        eva.Sees("No chat for 2 min").Presses(Key.Escape).DoesNotSee("No chat for").Sees("You can write again in 2 min").DoesNotSee("Ahoy").Shows("writing-muted-comments");
        // Three minutes outlast the mute of two, so the hidden "Ahoy" must return by itself.
        town.Backend.AdvanceClock(TimeSpan.FromMinutes(3));
        eva.Sees("Ahoy").Clicks("Back").Presses(Key.Escape);

        eva.Sees("Your parents said yes!").Clicks("OK").Types("Hello, is anyb", into: Line);
        // The refusal arrives in mid-sentence. The unfinished words disappear behind the notice
        // and come back after the next yes.
        town.Backend.RefuseAsParent(eva.ProfileId);
        eva.Sees("would like you to wait").Clicks("OK").Sees("Your parents would like you to wait").DoesNotSee("Hello, is anyb").Shows("writing-refused");
        town.Backend.AcceptTermsAsParent(eva.ProfileId);
        eva.Sees("Your parents said yes again!").Clicks("OK").Sees("Hello, is anyb");

        town.Backend.RefuseAsParent(eva.ProfileId);
        eva.Sees("would like you to wait").Clicks("OK").MovesIn("Cosy").Clicks("Done").Places("chair_heart").Clicks("Save").Sees("Only you see this name for now").Shows("writing-refused-home");

        // The name is given while she may not write, so only she sees it. After the yes, the next
        // save therefore asks for a name again.
        eva.Types("Cat house", into: "A name for your home").Clicks("Publish").StandsAtHome();
        town.Backend.AcceptTermsAsParent(eva.ProfileId);
        eva.Sees("Your parents said yes again!").Clicks("OK").Clicks("Furnish").Places("table_tea");
        town.Backend.Sanction(eva.ProfileId, "muteforminutes", TimeSpan.FromHours(1));
        eva.Sees("No chat for").Presses(Key.Escape).DoesNotSee("No chat for").Clicks("Save").Sees("What is your home called?").DoesNotSee("Only you see this name");
        // The field is found by the old name standing in it. The mute of an hour makes the new
        // name private again, just as the refusal did.
        eva.Types("Dog house", into: "Cat house").Sees("Only you see this name for now");
    }
}
