using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Net;

namespace LocalBackend.Creations;

/// <summary>
/// Decides who may show a creation, and checks the title and the texts of a published one, which others read, for example on the owner's profile.
/// </summary>
internal sealed class CreationTexts(PlayerTexts texts)
{
    public const string Home = "MyHome";

    /// <summary>What everybody shows, also a guest. All others look there for the player, and not for what is new.</summary>
    private static readonly string[] OfEverybody = [CreationStore.Avatar, Home, "profilepopup"];

    // More than a long movie has with a subtitle for every second.
    private const int MostLetters = 50_000;
    private const int MostTexts = 2_000;

    /// <summary>Checks a creation after a change.</summary>
    /// <param name="known">The <see cref="Known"/> words from before the change, which may stay as they are. A creation without any was not shown.</param>
    public void Check(Call call, Creation creation, CreationRecord? record, string[] known, DateTimeOffset now)
    {
        var db = call.Db;
        var obstacle = Reach.OfWords(db, creation.Owner, now);
        var mayWrite = obstacle == Obstacle.None;

        // Homes are always published, even those of guests, so the title is hidden instead of refused. A mute hides only a new one.
        var hidesTitle = creation.Type == Home && !mayWrite && !(obstacle == Obstacle.Muted && known.Contains(creation.Title));
        CreationStore.HideTitle(db, creation.Id, hidesTitle);

        string?[] shown = [.. record?.Texts ?? [], hidesTitle ? null : creation.Title];
        var written = shown.OfType<string>().Where(text => !string.IsNullOrWhiteSpace(text)).ToArray();
        var isNew = creation.Published is null && !OfEverybody.Contains(creation.Type);
        if (!mayWrite && (isNew || written.Except(known).Any()) && !(known.Length > 0 && IsKeptByParents(db, creation, now)))
            throw new Refusal(403, "notAllowedToChat");
        if (written.Length > MostTexts || written.Sum(text => text.Length) > MostLetters || !texts.AreClean(call, creation.Owner, written, now))
            throw new Refusal(422, "textFiltered");
    }

    /// <summary>What others read in a creation, if its owner may not write anything new to them.</summary>
    public static string[] Known(Transaction db, Creation creation, Func<CreationRecord?> read, DateTimeOffset now) =>
        creation.IsPublished && creation.Type != CreationStore.Avatar && Reach.OfWords(db, creation.Owner, now) != Obstacle.None
            ? [.. read()?.Texts ?? [], creation.HidesTitle ? "" : creation.Title ?? ""]
            : [];

    /// <summary>
    /// Whether others see a creation again only after the next yes of the parents. Until then the child may change it, since nobody reads the words before.
    /// </summary>
    private static bool IsKeptByParents(Transaction db, Creation creation, DateTimeOffset now) =>
        creation.Type != Home
        && db.Number($"select count(*) from withdrawn_profiles where id = {creation.Owner}") > 0
        && Sanctions.Find(db, creation.Owner, now) is not { IsAlert: false };

    /// <summary>Shows the title of a home whose owner could not write to others when saving it. The title is checked now.</summary>
    public void ShowHiddenTitle(Transaction db, string homeId, DateTimeOffset now)
    {
        if (CreationStore.Find(db, homeId) is { HidesTitle: true } home && Reach.OfWords(db, home.Owner, now) == Obstacle.None && texts.IsClean(db, home.Owner, home.Title ?? "", now))
            CreationStore.HideTitle(db, home.Id, isHidden: false);
    }
}
