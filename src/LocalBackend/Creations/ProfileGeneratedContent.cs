/*
 * Turns requests about avatars and other creations into changes in CreationStore and into rewards,
 * quests and news. A save reads the upload under the player's allowances, stores it, and only then
 * has Publishing check the stored creation; a refusal there undoes the change. Rewards, quest
 * counts and announcements follow the check, so refused work earns nothing. Avatars have their own
 * route for adding but share the update and delete handlers with everything else, which therefore
 * branch on the creation's type.
 */
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Stores avatars and all other creations of players.</summary>
internal sealed class ProfileGeneratedContent(Backend backend, Publishing publishing) : IService
{
    private const string Game = "/v2/profiles/{profileId}/games/{gameId}";
    private const int LongestList = 500;

    /// <summary>
    /// The keys also decide which types can earn "CreationPublished" in Publish, so a new entry
    /// here brings both rewards.
    /// </summary>
    private static readonly Dictionary<string, string> FirstOfItsType = new()
    {
        ["ArtBooks"] = "FirstArtbookCreatedAchievement",
        ["Looks"] = "FirstLooksCreatedAchievement",
        ["WAYD"] = "FirstWAYDCreatedAchievement",
        ["Movies"] = "FirstMovieCreatedAchievement",
    };

    /// <summary>
    /// Types that Add accepts; others get 422. This field must stay below FirstOfItsType, because
    /// static fields are initialized in textual order and this one reads its keys.
    /// </summary>
    private static readonly HashSet<string> Types = [.. FirstOfItsType.Keys, "Designs", "Photos", "MyHome", "profilepopup", "Default"];

    public string Id => "profilegeneratedcontent";

    public void Map(Routes routes)
    {
        routes.Post(Game + "/avatars", Access.Self, AddAvatar, Upload.BodyLimit);
        routes.Put(Game + "/avatars/{id}", Access.Self, Update, Upload.BodyLimit);
        routes.Get(Game + "/content", Access.Player, List);
        routes.Post(Game + "/content", Access.Self, Add, Upload.BodyLimit);
        routes.Put(Game + "/content/{id}", Access.Self, Update, Upload.BodyLimit);
        routes.Delete(Game + "/content/{id}", Access.Self, Delete);
        routes.Get(Game + "/dailylimits/{types}", Access.Self, DailyLimits);
        routes.Get("/v2/profiles/content/{id}", Access.Player, call =>
        {
            var creation = CreationStore.GetVisible(call.Db, call.Route("id"), call.Player.ProfileId);
            return Reply.Json(creation.ToRecord(backend.Settings.GameId, CreationStore.IsHidden(call.Db, creation.Id)));
        });
    }

    private Reply AddAvatar(Call call)
    {
        // Only the bytes are counted, without the check for free disk space, so an avatar can
        // still be saved when other works are refused.
        CountBytes(call);
        var upload = Read(call);
        if (upload.Resources is not { Count: > 0 })
            throw new Refusal(422, "resourcesMissing");

        var avatar = CreationStore.Add(call.Db, call.ProfileId, CreationStore.Avatar, upload, backend.Clock.Now);
        CreationStore.DeleteOldAvatars(call.Db, call.ProfileId);
        return Answer(publishing.Check(call, avatar, upload));
    }

    private Reply Add(Call call)
    {
        DemandDisk(call);
        var upload = Read(call);
        if (upload is not { Type: { } type, Resources.Count: > 0 } || !Types.Contains(type))
            throw new Refusal(422, "typeOrResourcesMissing");

        var stored = CreationStore.Add(call.Db, call.ProfileId, type, type == StatusPosts.Type ? StatusPosts.WithTextAsTitle(upload) : upload, backend.Clock.Now);
        var creation = Publish(call, stored, upload);
        // A home is left out here, because Update announces homes, at most once a day.
        if (type != CreationTexts.Home)
            CreationNews.Announce(call, creation);
        if (FirstOfItsType.TryGetValue(type, out var achievement))
            backend.Grants.EarnOnce(call, call.ProfileId, achievement);
        backend.Quests.Count(call, call.ProfileId, "make " + type);
        return Answer(creation);
    }

    /// <summary>
    /// Earns the reward only if Published is empty in the creation passed in and set in the one
    /// that the check returns. Saving a work that already was published therefore earns nothing
    /// again. Callers must go on with the returned creation, since the one passed in lacks the new
    /// state.
    /// </summary>
    private Creation Publish(Call call, Creation creation, Upload upload, params string[] known)
    {
        var published = publishing.Check(call, creation, upload, known);
        if (FirstOfItsType.ContainsKey(creation.Type) && creation.Published is null && published.Published is not null)
            backend.Grants.Earn(call, call.ProfileId, "CreationPublished");
        return published;
    }

    private static Reply List(Call call)
    {
        var page = new CreationLists(call.Db, call.Player.ProfileId, call.Query("type") ?? "", LongestList).Recent(null, call.Route("profileId"));
        return Reply.Json(new JArray(page.Creations.Select(creation => creation.ToListEntry())));
    }

    private Reply Update(Call call)
    {
        var creation = CreationStore.GetOwn(call.Db, call.Route("id"), call.ProfileId);

        if (creation.IsLocked)
            throw new Refusal(409, "takesPartInCompetition");

        // A status cannot be changed, because its hearts and reports belong to its first text. A new text is a new status.
        if (creation.Type == StatusPosts.Type)
            throw new Refusal(409, "statusIsFinal");

        // Whoever hides or renames a work needs no room.
        var upload = Read(call);
        // The upload has to be read first here, because its resources decide the cost. Avatars pay
        // for their bytes even without new resources, but are spared the disk check.
        if (creation.Type == CreationStore.Avatar)
            CountBytes(call);
        else if (upload.Resources is not null)
            DemandDisk(call);
        // The outfit and the known words must be taken before the update overwrites them. The
        // outfit stays null unless this is the avatar being worn, which skips the comparison
        // below.
        var worn = IsWorn(call, creation) ? OutfitIn(call, creation) : null;
        var known = CreationTexts.Known(call.Db, creation, () => CreationStore.Record(call, creation.Id), backend.Clock.Now);
        var updated = Publish(call, CreationStore.Update(call.Db, creation, upload, backend.Clock.Now), upload, known);
        if (updated.Type == CreationTexts.Home)
            CreationStore.ShowAnew(call.Db, updated.Id, backend.Clock.Today.Start, backend.Clock.Now);
        if (IsNews(call, creation, updated))
            CreationNews.Announce(call, updated);
        // Each save of a home with new files counts as making one, with its id passed along; a
        // mere change of title does not count.
        if (updated.Type == CreationTexts.Home && upload.Resources is not null)
            backend.Quests.Count(call, call.ProfileId, "make " + CreationTexts.Home, updated.Id);
        // Compares the bytes of the outfit files, so an avatar saved with the same outfit file
        // causes no new look.
        if (worn is not null && !worn.AsSpan().SequenceEqual(OutfitIn(call, updated)))
            call.ShowNewLook(creation.Id);
        return Answer(updated);
    }

    private static Reply Delete(Call call)
    {
        var creation = CreationStore.GetOwn(call.Db, call.Route("id"), call.ProfileId);
        // Deleting the worn avatar would leave the player's current look pointing to nothing, so
        // another has to be worn first.
        if (IsWorn(call, creation))
            throw new Refusal(409, "avatarIsWorn");
        if (creation.IsLocked)
            throw new Refusal(409, "takesPartInCompetition");

        CreationStore.Delete(call.Db, creation);
        return Reply.Empty();
    }

    /// <summary>Whether friends hear of a change. They do when a creation is first published, and once a day for a home.</summary>
    private bool IsNews(Call call, Creation before, Creation after) => after.Type == CreationTexts.Home
        ? backend.Clock.Today.Take(call.Db, after.Owner, "News of home " + after.Id)
        : before.Published is null && after.Published is not null;

    /// <summary>The file of an avatar that says what it wears. Friends hear of another outfit, but not of other pictures of the same one.</summary>
    private static byte[] OutfitIn(Call call, Creation avatar) =>
        avatar.ResourceId(WornThings.ResourceType) is { } id && CreationStore.Resource(call.Db, id) is { } file ? file.Data : [];

    /// <summary>
    /// Also holds for creations that are no avatars and for players who wear none: the ids then
    /// differ and the result is false.
    /// </summary>
    private static bool IsWorn(Call call, Creation creation) => Avatars.Find(call.Db, call.ProfileId, call.GameId)?.Id == creation.Id;

    private Reply DailyLimits(Call call) => Reply.Json(new JArray(call.RouteIds("types").Select(type => publishing.DailyLimit(call, type))));

    /// <summary>Refuses works if the disk is almost full, to leave room for everything else.</summary>
    private void DemandDisk(Call call)
    {
        if (backend.Database.FreeDisk < backend.Settings.DiskKeptFree)
            throw new Refusal(413, "diskFull");

        CountBytes(call);
    }

    /// <summary>
    /// Charges the sender by started kilobyte, at least 1: an empty body costs 1 and one of 2,500
    /// bytes costs 1 + 2 = 3.
    /// </summary>
    private void CountBytes(Call call) => backend.Allowances.Demand(call, call.Sender, Deed.StoreKilobyte, 1 + call.Body.Length / 1_000);

    /// <summary>
    /// The allowance is demanded before parsing, so malformed uploads use it up, too, unless the
    /// refusal undoes that.
    /// </summary>
    private Upload Read(Call call)
    {
        backend.Allowances.Demand(call, call.ProfileId, Deed.SaveCreation);
        return Upload.Read(call, backend.Settings.UgcSalt);
    }

    private Reply Answer(Creation creation) => Reply.Json(creation.ToUploadAnswer(backend.Settings.GameId));
}
