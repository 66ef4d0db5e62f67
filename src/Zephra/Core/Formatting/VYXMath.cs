namespace Zephra.Core;

public static class VYXMath
{
    /// <summary>Of two that are equally near, the larger one.</summary>
    public static int ClosestPowerOfTwo(int number)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(number, 1);
        var lower = 1 << int.Log2(number);
        return number - lower < 2L * lower - number ? lower : checked(lower * 2);
    }

    /// <summary>The smallest whole multiple that is not below the value.</summary>
    public static double Ceil(double value, double multiplier) => (int)Math.Ceiling(value / multiplier) * multiplier;
}
