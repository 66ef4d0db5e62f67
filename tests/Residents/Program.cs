using Newtonsoft.Json.Linq;
using Plays;
using Residents;

if (args is not [var folder] || !File.Exists(Path.Combine(folder, "seed/residents.json")))
{
    Console.Error.WriteLine("""
        Usage: Residents CONTENT-FOLDER
          Lets the residents of the town make their creations anew, with the game's own screens, and keeps them in seed/creations.
        """);
    return 2;
}

var works = Path.Combine(folder, "seed/creations");
var residents = JArray.Parse(File.ReadAllText(Path.Combine(folder, "seed/residents.json")));
using var town = new Town();
Parallel.ForEach(residents, new ParallelOptions { MaxDegreeOfParallelism = 4 }, resident =>
{
    var (name, outfit) = ((string)resident["name"]!, (string)resident["outfit"]!);
    var player = town.Newcomer(name).SignsUp(outfit.StartsWith("boy", StringComparison.Ordinal) ? "Boy" : "Girl").StandsIn();
    town.Backend.PackCreation(player.PutsOn(outfit), Path.Combine(works, "avatars", name));
    player.ClosesTheGame();
    Console.WriteLine($"{name} is dressed.");
});

var writer = town.Registered("Writer");
town.Backend.PackCreation(writer.WritesAStatus("Hello"), Path.Combine(works, "status"));
return 0;
