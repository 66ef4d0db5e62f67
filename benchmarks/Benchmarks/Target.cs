namespace Benchmarks;

/// <summary>Says beside a figure what was wanted, and whether it came out.</summary>
internal static class Target
{
    public static string AtMost(double wanted, double measured) =>
        $"(at most {wanted:0.0}: {Verdict(measured <= wanted)})";

    public static string Zero(double measured) => $"(0: {Verdict(measured == 0)})";

    private static string Verdict(bool isReached) => isReached ? "reached" : "MISSED";
}
