/*
 * Runs the whole production: it signs up and dresses the residents, has them make their works, and
 * packs the results under seed/creations. The first parallel loop fills the people dictionary,
 * Introduce then writes profile ids and skins into the works, and the second loop makes them. That
 * order matters, because the makers and the granting of items read what Introduce has written.
 */
using System.Collections.Concurrent;
using Engine.Drawing;
using Newtonsoft.Json.Linq;
using Plays;
using Residents;

if (args is not [var folder, .. var wanted] || !File.Exists(Path.Combine(folder, "seed/residents.json")))
{
    Console.Error.WriteLine("""
        Usage: Residents CONTENT-FOLDER [WORK...]
          Lets the residents of the town make their creations anew, with the game's own screens, and keeps them in seed/creations.
          With the ids of works or the names of residents it makes only those works and avatars.
        """);
    return 2;
}

var works = Path.Combine(folder, "seed/creations");
var residents = JArray.Parse(File.ReadAllText(Path.Combine(folder, "seed/residents.json")));
var inParallel = new ParallelOptions { MaxDegreeOfParallelism = 4 };
var list = new WorkList(works, wanted);
var outfits = JObject.Parse(File.ReadAllText(Path.Combine(folder, "avatars/outfits.json")));
using var town = new Town();
ConcurrentDictionary<string, (Player Player, string Id)> people = [];
// With arguments, this takes the residents named there and those who make or appear in a wanted
// work, since Introduce looks up a profile id for each of them.
Parallel.ForEach(residents.Where(resident => wanted.Length == 0 || list.People.Concat(wanted).Contains((string)resident["name"]!)), inParallel, resident =>
{
    var (name, outfit) = ((string)resident["name"]!, (string)resident["outfit"]!);

    // Players of their own may have no signs in their names.
    var player = town.Newcomer(string.Concat(name.Where(char.IsLetterOrDigit))).SignsUp(outfit.StartsWith("boy", StringComparison.Ordinal) ? "Boy" : "Girl").StandsIn();
    foreach (var thing in outfits[outfit]!)
        town.Backend.GrantItem(player.ProfileId, ((string)thing!).Split(' ')[0]);
    var avatar = player.PutsOn(outfit);
    // Somebody dressed only to appear in a wanted work is not packed.
    if (wanted.Length == 0 || wanted.Contains(name))
        town.Backend.PackCreation(avatar, Path.Combine(works, "avatars", name));
    people[name] = (player, player.ProfileId);
    player.ClosesTheGame();
    Console.WriteLine($"{name} is dressed.");
});

// The first thing of each outfit is handed on as the skin.
list.Introduce(
    people.ToDictionary(person => person.Key, person => person.Value.Id),
    residents.ToDictionary(resident => (string)resident["name"]!, resident => (string)outfits[(string)resident["outfit"]!]!.First()!));
// Grouping by maker keeps each player on one work at a time, while different makers run side by
// side.
Parallel.ForEach(list.Works.GroupBy(work => (string)work["maker"]!), inParallel, ofOne =>
{
    var (maker, id) = people[ofOne.Key];
    town.Backend.GrantVip(id, TimeSpan.FromDays(1));
    // Things are granted as often as they occur: an item named three times across a maker's works
    // comes in three copies.
    foreach (var thing in ofOne.SelectMany(WorkList.ThingsIn).CountBy(thing => thing))
        town.Backend.GrantItem(id, thing.Key, thing.Value);
    foreach (var work in ofOne)
    {
        maker.StartsTheGame().StandsIn();
        var place = Path.Combine(works, (string)work["id"]!);
        if (work["clips"] is not null)
        {
            town.Backend.PackCreation(maker.MakesTheMovie(work), place);
        }
        else if (work["things"] is not null)
        {
            maker.LaysOut(work);
            town.Backend.PackCreation(maker.SavesThePage(work, "en"), place);
            foreach (var language in (string[])["de", "da"])
                town.Backend.PackPictures(maker.SavesThePage(work, language), place, language);
        }
        else
        {
            if (work["pieces"] is null)
                maker.MakesTheLook(work);
            else
                maker.Furnishes(work);
            // Looks and homes give no id back, so the last creation in the maker's list is taken.
            town.Backend.PackCreation(town.Backend.CreationsOf(id)[^1].Id, place);
        }

        ShrinkPictures(place);
        maker.ClosesTheGame();
        Console.WriteLine($"{work["title"]!["en"]} is done.");
    }
});

if (wanted.Length == 0)
{
    var writer = town.Registered("Writer");
    town.Backend.PackCreation(writer.WritesAStatus("Hello"), Path.Combine(works, "status"));
}

return 0;

// Pictures that cover all of their area take a third of the room in this form.
static void ShrinkPictures(string folder)
{
    foreach (var picture in Directory.GetFiles(folder, "*.png"))
    {
        // The new picture is written before the old one is deleted, so a failed conversion leaves
        // the PNG in place.
        File.WriteAllBytes(Path.ChangeExtension(picture, "jpg"), Texture.Load(picture).EncodeJpeg(90));
        File.Delete(picture);
    }
}
