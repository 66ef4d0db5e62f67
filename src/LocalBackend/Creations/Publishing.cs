using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Checks creations that others can see. Private ones may contain anything, except avatars, which others see in rooms in any case.</summary>
internal sealed class Publishing(Backend backend, CreationTexts texts, Ownership ownership)
{
    private const int PerDay = 20;
    private const int PerDayForMembers = 50;

    /// <summary>Checks a creation after it was changed. If it is refused, the change is undone.</summary>
    /// <param name="call">The request that has changed the creation.</param>
    /// <param name="creation">The creation after the change.</param>
    /// <param name="upload">The members that the request has changed.</param>
    /// <param name="known">The <see cref="CreationTexts.Known"/> words from before the change.</param>
    public Creation Check(Call call, Creation creation, Upload upload, params string[] known)
    {
        var record = upload.Resources is null ? CreationStore.Record(call, creation.Id) : upload.Record;
        var strangers = Cast.Note(call.Db, creation, record);
        if (!creation.IsPublished && creation.Type != CreationStore.Avatar)
            return creation;

        if (strangers.Count > 0)
            throw Cast.Refuse(strangers);

        // The game no longer stores avatars in this format, but it still reads them, so an avatar in it was forged.
        if (creation.Type == CreationStore.Avatar && record is not null)
            throw Refusal.BadRequest("malformedAvatar");

        texts.Check(call, creation, record, known, backend.Clock.Now);
        if (creation.Type != CreationStore.Avatar && record?.Things is null)
            throw Refusal.BadRequest("malformedCreation");
        ownership.Check(call.Db, creation, upload.Worn.Concat(record?.Things ?? []));
        if (creation.Type != CreationStore.Avatar && CreationStore.TryPublish(call.Db, creation, backend.Clock.Now))
        {
            if (Used(call, creation.Type) > Limit(call))
                throw new Refusal(429, "dailyLimitReached");
            backend.Allowances.Demand(call, call.Sender, Deed.ShowCreation);
        }

        return CreationStore.Find(call.Db, creation.Id)!;
    }

    public JObject DailyLimit(Call call, string type) => new() { ["type"] = type, ["limit"] = Limit(call), ["used"] = Used(call, type) };

    private int Limit(Call call) => Memberships.IsVip(call.Db, call.ProfileId, backend.Clock.Now) ? PerDayForMembers : PerDay;

    private int Used(Call call, string type) =>
        CreationStore.CountPublishedSince(call.Db, call.ProfileId, type, backend.Clock.Today.Start);
}
