/*
 * Checks that the news of an accepted friend request holds back while Anna is writing, and that
 * her half-written line survives it.
 */
using Zephra.Core;
using Zephra.Social;

namespace Plays.Social;

public sealed class FriendPartyPlays : IDisposable
{
    private readonly Town town = new(greetsPlayers: true);

    public void Dispose() => town.Dispose();

    [Fact]
    public void Anna_hears_of_a_yes_when_she_has_stopped_writing_and_then_finishes_her_line()
    {
        var (anna, benny) = (Welcomed("Anna"), Welcomed("Benny"));
        var bennyId = benny.ProfileId;
        anna.Does(() => Managers.RelationshipManager.CreateFriendRequest(bennyId, default));
        benny.Counts("Friends", "1").Clicks("Friends").Sees("Accept request");

        anna.Types("I am wri", into: "Say something nice");
        benny.Clicks("Accept request").Sees("Nobody is waiting");
        anna.Types("ting").DoesNotSee("Benny said yes!").Sees("I am writing").Sees("Benny said yes!").Types("unseen").Shows("friend-party");

        anna.Clicks("Hooray!").DoesNotSee("Benny said yes!").Waits(0.5).Types("!").Sees("I am writing!");
    }

    private Player Welcomed(string name) => town.Registered(name).Clicks("Claim").Clicks("Later").DoesNotSee("Just in case");
}
