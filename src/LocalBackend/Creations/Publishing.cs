using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>What must hold as soon as others can see a creation. For himself a player may keep what he likes.</summary>
internal sealed class Publishing(Backend backend, CreationTexts texts, Ownership ownership)
{
    private const int PerDay = 20;
    private const int PerDayForMembers = 50;

    /// <summary>Comes after each change of a creation, since a refusal undoes the change.</summary>
    /// <param name="call">The change.</param>
    /// <param name="creation">As it is now.</param>
    /// <param name="upload">What was changed.</param>
    public Creation Check(Call call, Creation creation, Upload upload)
    {
        var record = upload.Resources is null ? CreationStore.Record(call, creation.Id) : upload.Record;
        var showsStrangers = !Cast.Note(call.Db, creation, record);
        if (!creation.IsPublished)
            return creation;

        if (showsStrangers)
            throw new Refusal(403, "strangerShown");

        // No game writes avatars in this way any more, though all still read it.
        if (creation.Type == CreationStore.Avatar && record is not null)
            throw Refusal.BadRequest("malformedAvatar");

        texts.Check(call.Db, creation, record, backend.Clock.Now);
        if (record is { Things: null })
            throw Refusal.BadRequest("malformedCreation");
        ownership.Check(call.Db, creation, upload.Worn.Concat(record?.Things ?? []));
        if (creation.Type != CreationStore.Avatar && CreationStore.TryPublish(call.Db, creation, backend.Clock.Now) && Used(call, creation.Type) > Limit(call))
            throw new Refusal(429, "dailyLimitReached");
        return CreationStore.Find(call.Db, creation.Id)!;
    }

    public JObject DailyLimit(Call call, string type) => new() { ["type"] = type, ["limit"] = Limit(call), ["used"] = Used(call, type) };

    private int Limit(Call call) => Memberships.IsVip(call.Db, call.ProfileId, backend.Clock.Now) ? PerDayForMembers : PerDay;

    private int Used(Call call, string type) =>
        CreationStore.CountPublishedSince(call.Db, call.ProfileId, type, backend.Clock.Today.Start);
}
