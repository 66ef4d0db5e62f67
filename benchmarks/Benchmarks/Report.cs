namespace Benchmarks;

/// <summary>Prints one figure a line: what was measured, what came out, what was wanted, and whether it is reached.</summary>
internal static class Report
{
    /// <summary>Whether OpenGL draws with the processor. The game then draws in memory, so only ratios say something.</summary>
    public static bool LacksCard { get; set; }

    public static void AtMost(double wanted, double measured, string unit, string what)
    {
        var verdict = measured <= wanted ? "reached" : LacksCard && unit is ("ms" or "MB") ? "no graphics card here" : "MISSED";
        Console.WriteLine($"{what,-72} {$"{measured:0.##} {unit}",10}   {$"at most {wanted:0.##}",-14} {verdict}");
    }
}
