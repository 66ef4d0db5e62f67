namespace Vyx2.Core;

/// <summary>Assigns players and devices to test groups. The group is calculated from the id, so the same id always gets the same group.</summary>
public static class ABTestingGrouping
{
    private const int BytesOfGroup = 3;
    private const int LastSubset = 4;
    private const int Values = 1 << 24;

    /// <summary>Returns one of several groups of equal size. Ids of very old accounts are not GUIDs; they get group 0.</summary>
    /// <param name="subSet">Chooses the part of the id that determines the group, so that different tests have independent groups.</param>
    public static int CalculateGroupWithGuid(string guidStr, int subSet, int howManyGroups) =>
        guidStr.Contains('|', StringComparison.Ordinal) ? 0 : Normalize(Values, howManyGroups, ConvertToInt(Guid.Parse(guidStr), subSet));

    /// <summary>Returns 24 bits of the id as a number.</summary>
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

    /// <summary>Scales a value from one range to another. Both ranges begin at 0.</summary>
    public static int Normalize(int oldMax, int newMax, int oldValue) => (int)((long)newMax * oldValue / oldMax);

    /// <summary>Returns a group for an id in any format.</summary>
    public static int CalculateGroupWithHash(string hash, int howManyGroups) => hash.Sum(character => character) % howManyGroups;
}
