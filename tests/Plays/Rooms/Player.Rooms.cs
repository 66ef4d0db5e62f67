using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Vyx2.Rooms;
using Zephra.Core;
using Zephra.Net;

namespace Plays;

public sealed partial class Player
{
    /// <summary>Where his own avatar has come to rest. Who looks seated may still be gliding onto the seat.</summary>
    public Vector3 Place
    {
        get
        {
            Vector3? place = null;
            Until(() =>
            {
                var former = place;
                place = Waits(0.1).PlaceOf(this);
                return place is not null && place == former ? null : $"does not come to rest at {place}";
            });
            return place!.Value;
        }
    }

    /// <summary>Waits until his avatar is there and no loading screen covers it.</summary>
    public Player StandsIn(string room = "basic_plaza") =>
        Finds(() => CurrentMultiplayerChatRoom.Value is { IsActive: true } here && here.CurrentRoomType == room && !ChatRoomManager.Instance.IsJoining).Sees(Name);

    /// <summary>Waits until somebody's avatar has come to a place of the floor.</summary>
    public Player SeesStanding(Player other, float x, float z, float within = 0.1f) =>
        Until(() => PlaceOf(other) is var place && place is { } there && Vector3.Distance(there, new Vector3(x, 0, z)) <= within
            ? null
            : $"sees {other.Name} at {place?.ToString() ?? "no place"} and not at {x}, {z}");

    /// <summary>His connections break for a moment, and he finds back into his room.</summary>
    public Player LosesTheLine() => FindsBackAfter(() => town.Backend.DropSockets(ProfileId));

    /// <summary>Something makes him enter a room anew, also if it is the one in which he stands.</summary>
    public Player FindsBackAfter(Action mishap)
    {
        var former = Ask(OwnFigure);
        mishap();
        return Finds(() => CurrentMultiplayerChatRoom.Value is { IsActive: true } && OwnFigure() != former, "the way back into his room");
    }

    /// <summary>As moving the mouse does within a minute: whoever only waits for others would be asked after a while whether she is still there.</summary>
    public Player ShowsThatSheIsAwake() => Does(() =>
    {
        MultiplayerConnections.Instance.SendToFirstActive(new MultiplayerActiveMessage());
        return Task.CompletedTask;
    });

    /// <summary>For so long that her program no longer tells the servers each minute that she is there.</summary>
    public Player DoesNothing() => Waits(30).Finds(() => App.Input.IdleTime > 60, "an end of all that she does");

    /// <summary>As on a laptop whose lid was closed: his program goes on at a later time, and its line is broken.</summary>
    public Player SleepsFor(TimeSpan time)
    {
        town.Backend.DropSockets(ProfileId);
        return Does(() =>
        {
            Game.Wristwatch.Instance.Sleep(time);
            return Task.CompletedTask;
        });
    }

    /// <summary>As on a computer that sleeps over midnight: his game knows of the new day before it has a line again.</summary>
    public Player SleepsOverMidnight()
    {
        town.Backend.AdvanceToMidnight(TimeSpan.Zero);
        var morning = town.Backend.Now.ToString("R");
        town.StopBackend();
        Does(() =>
        {
            CurrentServerTime.UpdateTime(morning);
            return Task.CompletedTask;
        }).Waits(2);
        town.StartBackend();
        return this;
    }

    /// <summary>Or to the nearest free place, where a prop stands in the way.</summary>
    public Player WalksTo(float x, float z)
    {
        var free = Ask(() => Aim.FreeFloorNear(x, z));
        return ClicksFloor(free.X, free.Y).SeesStanding(this, free.X, free.Y, within: 0.5f).Waits(0.5);
    }

    /// <summary>Another number for each visit; the ids of avatars begin anew where nobody else was left.</summary>
    private static int OwnFigure() => RuntimeHelpers.GetHashCode(CurrentMultiplayerChatRoom.Value?.GetControlledRoomAvatar());

    private Vector3? PlaceOf(Player other)
    {
        var profileId = other.ProfileId;
        return Ask(() => CurrentMultiplayerChatRoom.Value?.GetAvatarTransformIfExistFromProfileId(profileId)?.Position);
    }
}
