namespace Zephra.Core;

public static class VYXMath
{
    /// <summary>The nearest power of two; if two are equally near, the larger one.</summary>
    public static int ClosestPowerOfTwo(int number)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(number, 1);
        var lower = 1 << int.Log2(number);
        return number - lower < 2L * lower - number ? lower : checked(lower * 2);
    }

    /// <summary>Rounds a value up to a whole multiple of a number.</summary>
    public static double Ceil(double value, double multiplier) => (int)Math.Ceiling(value / multiplier) * multiplier;
}
