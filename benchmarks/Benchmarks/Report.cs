namespace Benchmarks;

/// <summary>Prints one figure a line: what was measured, what came out, what was wanted, and whether it is reached.</summary>
internal static class Report
{
    public static void AtMost(double wanted, double measured, string unit, string what) =>
        Write(what, $"{measured:0.##} {unit}", $"at most {wanted:0.##}", measured <= wanted);

    private static void Write(string what, string figure, string wanted, bool isReached) =>
        Console.WriteLine($"{what,-72} {figure,10}   {wanted,-14} {(isReached ? "reached" : "MISSED")}");
}
