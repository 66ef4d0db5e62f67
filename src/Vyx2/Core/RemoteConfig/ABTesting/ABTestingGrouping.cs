namespace Vyx2.Core;

/// <summary>Puts players and devices into test groups. The same id always comes into the same group, and no server is asked.</summary>
public static class ABTestingGrouping
{
    private const int BytesOfGroup = 3;
    private const int LastSubset = 4;
    private const int Values = 1 << 24;

    /// <summary>Groups of equal size; the first one for the ids of very old accounts, which are no GUIDs.</summary>
    /// <param name="subSet">Chooses the part of the id that decides, so that tests do not share their groups.</param>
    public static int CalculateGroupWithGuid(string guidStr, int subSet, int howManyGroups) =>
        guidStr.Contains('|', StringComparison.Ordinal) ? 0 : Normalize(Values, howManyGroups, ConvertToInt(Guid.Parse(guidStr), subSet));

    /// <summary>24 bits of the id.</summary>
    public static int ConvertToInt(Guid guid, int subSet)
    {
        if (subSet > LastSubset)
        {
            throw new ArgumentOutOfRangeException(
                nameof(subSet), $"Tried to use a subset: {subSet}, Cannot convert to guid using subsets above {LastSubset}, not enough bytes in guid");
        }

        var bytes = guid.ToByteArray();
        var first = BytesOfGroup * subSet;
        return bytes[first] | bytes[first + 1] << 8 | bytes[first + 2] << 16;
    }

    /// <summary>Brings a value from one range into another, both beginning at 0.</summary>
    public static int Normalize(int oldMax, int newMax, int oldValue) => (int)((long)newMax * oldValue / oldMax);

    /// <summary>For ids of any form.</summary>
    public static int CalculateGroupWithHash(string hash, int howManyGroups) => hash.Sum(character => character) % howManyGroups;
}
