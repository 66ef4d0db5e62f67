using System.Globalization;
using Vyx2.Core;

namespace Vyx2.Quests;

/// <summary>Continues at a different exit for each A/B test group.</summary>
public sealed class BranchABTest : Unit
{
    private const int MinGroups = 2;
    private const int MaxGroups = 10;

    private readonly ValueInput<string> guid;
    private readonly ValueInput<int> subset;
    private readonly List<ControlOutput> multiExits = [];

    public BranchABTest()
    {
        AddControlInput("enter", () => multiExits[GetIntFromGuid(guid!.Value, subset!.Value, GroupCount)]);
        guid = AddValueInput("Guid", "");
        subset = AddValueInput("Subset", 0);
        GroupCount = MinGroups;
    }

    /// <summary>Number of groups, from 2 to 10. Each has its own exit.</summary>
    public int GroupCount
    {
        get => multiExits.Count;
        set
        {
            var count = Math.Clamp(value, MinGroups, MaxGroups);
            while (multiExits.Count > count)
            {
                multiExits.RemoveAt(multiExits.Count - 1);
                RemovePort(KeyOf(multiExits.Count));
            }

            while (multiExits.Count < count)
                multiExits.Add(AddControlOutput(KeyOf(multiExits.Count)));
        }
    }

    /// <summary>The exits. The first one is for the control group.</summary>
    public IReadOnlyList<ControlOutput> MultiExits => multiExits;

    /// <summary>The player's group. If A/B tests are switched off, everybody is in the control group.</summary>
    public static int GetIntFromGuid(string guid, int subset, int groupCount) =>
        EngineRemoteConfigBoolValue.TryGetRemoteConfigBoolValue("ABTestingOn", out var isOn) && isOn
            ? ABTestingGrouping.CalculateGroupWithGuid(guid, subset, groupCount)
            : 0;

    private static string KeyOf(int exit) => exit == 0 ? "Control" : "group-" + exit.ToString(CultureInfo.InvariantCulture);
}
