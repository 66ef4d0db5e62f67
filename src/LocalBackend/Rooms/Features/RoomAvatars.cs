using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>Lets avatars appear, walk, show moods and emotes, and use props.</summary>
internal sealed class RoomAvatars(Backend backend, Ownership ownership) : IRoomFeature
{
    public void Map(RoomMessages messages)
    {
        messages.On(RoomMessage.SpawnAvatar, (db, call) => MayShow(db, call, "mood"), Spawn);
        messages.On(RoomMessage.AllAvatars, ListAvatars);
        messages.On(RoomMessage.AllInteractions, ListPropsInUse);
        messages.On(RoomMessage.UpdateDestination, OfAvatar(Walk));
        messages.On(RoomMessage.UpdatePosition, OfAvatar((call, avatar) => avatar.Position = call.Position()));
        Express(RoomMessage.SetMood, ChangeMood, shown: "mood");
        Express(RoomMessage.SetEmote, Emote, shown: "emote");
        messages.OnAside(RoomMessage.SetEmote, call => Change.Run(backend, change => backend.Quests.Count(change, call.User.ProfileId, "emote " + call.Name("emote"))));
        messages.On(RoomMessage.ResetState, OfAvatar(Stop));

        // An avatar gets off its seat to celebrate.
        messages.On(RoomMessage.LevelUp, OfAvatar(static (_, avatar) => avatar.Rest()));
        messages.On(RoomMessage.BecameVip, OfAvatar(static (_, avatar) => avatar.Rest()));

        Express(RoomMessage.UseProp, UseProp);
        messages.On(RoomMessage.FinishPropUse, OfAvatar((call, avatar) => LeaveProp(call, avatar)));
        messages.On(RoomMessage.CancelPropUse, OfAvatar(CancelPropUse));

        // If the player does not own the mood or emote, the others do not see it.
        void Express(string type, Action<RoomCall, RoomAvatar, List<string>> show, string? shown = null) => messages.On(
            type,
            (db, call) => shown is null || MayShow(db, call, shown) ? Friendships.BlockersOf(db, call.User.ProfileId) : null,
            (call, blockers) =>
            {
                if (blockers is not null && call.User.Avatar is { } avatar)
                    show(call, avatar, blockers);
            });
    }

    private bool MayShow(Transaction db, RoomCall call, string member) => ownership.MayShow(db, call.User.ProfileId, call.Name(member));

    private static Action<RoomCall> OfAvatar(Action<RoomCall, RoomAvatar> handle) => call =>
    {
        if (call.User.Avatar is { } avatar)
            handle(call, avatar);
    };

    private static void Spawn(RoomCall call, bool mayShowMood)
    {
        if (call.User.Avatar is not null)
            return;

        call.User.Avatar = new RoomAvatar(call.Name("prefabPath"), call.Position(), call.Direction() ?? RoomAvatar.Right, call.Names("modifiers")) { Mood = mayShowMood ? call.Name("mood") : null };
        call.TellAll(RoomMessage.AvatarSpawned, call.User.Avatar.Describe(call.User));
    }

    private static void ListAvatars(RoomCall call) => call.Answer(RoomMessage.AllAvatars, new JObject
    {
        ["avatars"] = new JArray(call.Room.Users.Where(user => user != call.User && user.Avatar is not null).Select(user => user.Avatar!.Describe(user))),
    });

    private static void ListPropsInUse(RoomCall call) => call.Answer(RoomMessage.AllInteractions, new JObject
    {
        ["itemsInUse"] = new JArray(call.Room.Users
            .Where(user => user.Avatar?.PropInUse is not null)
            .GroupBy(user => user.Avatar!.PropInUse, user => user.SessionId)
            .Select(prop => new JObject { ["itemId"] = prop.Key, ["sessionIds"] = new JArray(prop) })),
    });

    private static void Walk(RoomCall call, RoomAvatar avatar)
    {
        var destination = call.Position();
        avatar.Walk(destination);
        call.TellOthers(RoomMessage.DestinationUpdated, new JObject { ["position"] = destination });
    }

    private static void ChangeMood(RoomCall call, RoomAvatar avatar, List<string> blockers)
    {
        avatar.Mood = call.Name("mood");
        call.TellOthersExcept(blockers, RoomMessage.MoodChanged, new JObject { ["mood"] = avatar.Mood });
    }

    /// <summary>Plays an emote. Only a looping one is remembered, because any other is over before a new player could see it.</summary>
    private void Emote(RoomCall call, RoomAvatar avatar, List<string> blockers)
    {
        var (emote, isLooping) = (call.Name("emote"), call.Flag("looping"));
        avatar.Loop(isLooping ? emote : null);
        call.TellOthersExcept(blockers, RoomMessage.EmotePlayed, new JObject { ["emote"] = emote, ["looping"] = isLooping });
        call.Room.See(call.User, emote, backend.Clock.Now);
    }

    private static void Stop(RoomCall call, RoomAvatar avatar)
    {
        avatar.Rest();
        avatar.Direction = call.Direction() ?? avatar.Direction;
    }

    /// <summary>
    /// Lets an avatar use a prop. Players who have blocked the user see this, too, unless the prop is their own pet. They are told only so often, because
    /// some props are loud.
    /// </summary>
    private void UseProp(RoomCall call, RoomAvatar avatar, List<string> blockers)
    {
        var (propId, option) = (call.Number("itemId"), call.Number("interactionOptionId"));
        var owner = call.Room.Users.FirstOrDefault(user => user.Pet?.PropId == propId)?.ProfileId;
        avatar.Use(propId);
        if (!backend.Allowances.TryTake(call.User.ProfileId, Deed.UseThing))
            return;

        call.TellOthersExcept(blockers.FindAll(blocker => blocker == owner), RoomMessage.PropUsed, new JObject { ["itemId"] = propId, ["interactionOptionId"] = option });
    }

    private static bool LeaveProp(RoomCall call, RoomAvatar avatar)
    {
        if (avatar.PropInUse != call.Number("itemId"))
            return false;

        avatar.Rest();
        return true;
    }

    /// <summary>
    /// Stops the use of a prop. Only the player's own client is told; it then sends a destination, which stops the avatar for the others.
    /// </summary>
    private static void CancelPropUse(RoomCall call, RoomAvatar avatar)
    {
        if (LeaveProp(call, avatar))
            call.Answer(RoomMessage.PropUseCancelled, new JObject { ["itemId"] = call.Number("itemId"), ["sessionId"] = call.User.SessionId });
    }
}
