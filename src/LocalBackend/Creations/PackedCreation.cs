using System.Text;
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>A creation in a folder of the content pack. It consists of its files and a list of the players whose ids occur in them.</summary>
internal sealed class PackedCreation
{
    private const string About = "about.json";

    private readonly string folder;
    private readonly JObject about;

    private PackedCreation(string folder, JObject about) => (this.folder, this.about) = (folder, about);

    public static PackedCreation? Find(ContentFiles content, string folder) =>
        content.Find($"{folder}/{About}") is { } path ? new PackedCreation(Path.GetDirectoryName(path)!, content.Json($"{folder}/{About}", new JObject())) : null;

    /// <param name="db">The database with the creation.</param>
    /// <param name="creation">The creation to pack.</param>
    /// <param name="folder">The folder to write. If it exists, its contents are deleted.</param>
    public static void Pack(Transaction db, Creation creation, string folder)
    {
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);

        var (people, copies, packed) = (new JObject(), new JObject(), new List<(string Type, byte[] Data)>());
        var names = db.All($"select id, name from profiles", row => (Id: row.GetString(0), Name: row.GetString(1)));
        foreach (var (id, type) in creation.Resources)
        {
            var (data, extension) = CreationStore.Resource(db, id)!.Value;
            if (packed.Find(file => file.Data.AsSpan().SequenceEqual(data)) is { Type: { } same })
            {
                copies[type] = same;
                continue;
            }

            packed.Add((type, data));
            File.WriteAllBytes(Path.Combine(folder, extension.Length > 0 ? $"{type}.{extension}" : type), data);
            foreach (var person in names.Where(person => data.AsSpan().IndexOf(Encoding.ASCII.GetBytes(person.Id)) >= 0))
                people[person.Name] = person.Id;
        }

        var about = new JObject { ["snapshot"] = creation.DefaultSnapshotType, ["people"] = people };
        if (copies.HasValues)
            about["copies"] = copies;
        File.WriteAllText(Path.Combine(folder, About), about + "\n");
    }

    /// <summary>Adds a creation's present pictures as those for another language.</summary>
    public static void PackPictures(Transaction db, Creation creation, string folder, string language)
    {
        foreach (var (id, type) in creation.Resources)
        {
            if (CreationStore.Resource(db, id) is ({ } data, { Length: > 0 } extension))
                File.WriteAllBytes(Path.Combine(folder, $"{type}.{language}.{extension}"), data);
        }
    }

    /// <param name="db">The database that gets the creation.</param>
    /// <param name="people">Names and present ids of the players who may occur in the creation.</param>
    /// <param name="owner">Profile id of the new owner.</param>
    /// <param name="type">Type of the creation.</param>
    /// <param name="title">Title of the creation; null for an avatar.</param>
    /// <param name="words">Texts that replace those of the creation, in the same order; null keeps them.</param>
    /// <param name="language">Language of the pictures, if there are several.</param>
    /// <param name="time">Time at which the creation counts as made.</param>
    public Creation Unpack(
        Transaction db, IReadOnlyDictionary<string, string> people, string owner, string type, string? title, string[]? words, string language, DateTimeOffset time)
    {
        var files = Directory.GetFiles(folder).Where(path => Path.GetFileName(path) != About).GroupBy(path => Path.GetFileName(path).Split('.')[0])
            .OrderBy(file => file.Key, StringComparer.Ordinal)
            .Select(file => (Type: file.Key, Path: file.FirstOrDefault(path => path.Contains($".{language}.", StringComparison.Ordinal)) ?? file.MinBy(path => path.Length)!))
            .Select(file => new Resource(file.Type, Path.GetExtension(file.Path).TrimStart('.'), WithPeopleOfHere(File.ReadAllBytes(file.Path), people)))
            .Select(file => words is not null && CreationRecord.IsIn(file) ? file with { Data = CreationRecord.WithTexts(file.Data, words) } : file)
            .ToList();
        foreach (var (copy, original) in (JObject?)about["copies"] ?? [])
            files.Add(files.Find(file => file.Type == (string?)original)! with { Type = copy });
        var upload = new Upload(type, title, "Public", [owner], (string?)about["snapshot"], files) { Record = files.Find(CreationRecord.IsIn) is { } file ? CreationRecord.Read(file.Data) : null };
        return CreationStore.Add(db, owner, type, upload, time);
    }

    /// <summary>
    /// Replaces the packed ids of players by their present ones. All ids have the same length, so the rest of the file stays in place.
    /// </summary>
    private byte[] WithPeopleOfHere(byte[] data, IReadOnlyDictionary<string, string> people)
    {
        foreach (var (name, id) in (JObject)about["people"]!)
        {
            if (!people.TryGetValue(name, out var newId))
                continue;

            var (former, present) = (Encoding.ASCII.GetBytes((string)id!), Encoding.ASCII.GetBytes(newId));
            for (var at = data.AsSpan().IndexOf(former); at >= 0; at = data.AsSpan().IndexOf(former))
                present.CopyTo(data, at);
        }

        return data;
    }
}
