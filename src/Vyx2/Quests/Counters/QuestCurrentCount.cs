using System.Globalization;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Shows the number of finished steps and the total number.</summary>
public sealed class QuestCurrentCount : QuestUiBase
{
    [Authored]
    private string TextGuid { get; set; } = "";

    protected override void ShowQuest()
    {
        if (!this.TryGetUIById<TextUI>(TextGuid, out var text))
        {
            Report.Error($"QuestCurrentCount: Couldn't find a text ui with the id: {TextGuid} on {Name}");
            return;
        }

        // Parts that consist of a single action have no steps, so the whole quest is counted instead.
        var counted = Quest.CurrentPart is { Target: > 0 } part ? part : Quest;
        text.SetLocalizeFormatItems([Write(counted.GetCurrentStepAssumingLinear()), Write(counted.GetMaxStepsAssumingLinear())]);
    }

    private static string Write(int number) => number.ToString(CultureInfo.InvariantCulture);
}
