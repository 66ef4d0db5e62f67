namespace Zephra.Analytics;

/// <summary>The player reached a step of a quest.</summary>
public sealed class QuestEvent(string name, int stepNumber, string stepName) : QuillfenBaseEvent("quest", "client")
{
    public string Name { get; } = name;

    public int StepNumber { get; } = stepNumber;

    public string StepName { get; } = stepName;

    public string? StepNameSub1 { get; set; }

    public string? StepNameSub2 { get; set; }
}
