/*
 * Runs one romp for each seed, one after another, and turns the outcome into an exit code: 0 when
 * no seed has findings and no control was useless, 1 otherwise, 2 for arguments it can't read.
 * Screens and logs are joined over the seeds, so a control is judged by what all of them did with
 * it.
 */
using Engine.Testing;
using Monkey;

string[] known = ["--seed", "--seeds", "--steps", "--seconds", "--findings"];
var given = args.Chunk(2).Where(pair => pair is [var name, var value] && known.Contains(name) && int.TryParse(value, out var number) && number > 0)
    .DistinctBy(pair => pair[0]).ToDictionary(pair => pair[0], pair => int.Parse(pair[1]));
// Pairs that don't fit were dropped above, so the counts differ: "--seed 3 --steps" has three
// arguments but one good pair, and 3 is not 2.
if (args.Length != 2 * given.Count)
{
    Console.Error.WriteLine("Usage: Monkey [--seed 1] [--seeds 1] [--steps 1000 for each seed] [--seconds 3600 at most for each seed] [--findings 1 before a seed is given up]");
    return 2;
}

var screens = new SortedSet<string>(StringComparer.OrdinalIgnoreCase);
var log = new List<string>();
var failed = 0;
foreach (var seed in Enumerable.Range(given.GetValueOrDefault("--seed", 1), given.GetValueOrDefault("--seeds", 1)))
{
    var romp = new Romp(seed, given.GetValueOrDefault("--findings", 1));
    romp.Run(given.GetValueOrDefault("--steps", 1000), TimeSpan.FromSeconds(given.GetValueOrDefault("--seconds", 3600)));
    screens.UnionWith(romp.Screens);
    log.AddRange(romp.Log);
    failed += romp.HasFindings ? 1 : 0;
    Console.WriteLine($"Seed {seed}: {romp.Steps} steps, {romp.Screens.Count()} screens, town changed after [{string.Join(", ", romp.Changes)}], {(romp.HasFindings ? "FAILED" : "nothing found")}");
}

Console.WriteLine($"Reached {screens.Count} screens: {string.Join(", ", screens)}");
var useless = Witness.FindUselessControls(log).ToList();
if (useless.Count > 0)
    Console.WriteLine($"=== Never did anything: {string.Join(", ", useless)}");
return failed == 0 && useless.Count == 0 ? 0 : 1;
