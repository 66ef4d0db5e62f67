/*
 * Shows the safety rules and reports two steps of the intro quest, one when the popup is set up
 * and one when it is disposed of. The field isShown links the two: a popup that is disposed of
 * before its setup completes neither step.
 */
using Engine.UI;
using Vyx2.Quests;
using Zephra.Account;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Tells players how to stay safe, and links to a page with more about it.</summary>
public sealed class SafetyPopup : UILoadable
{
    private bool isShown;

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "safety_rules_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentByName<ButtonUI>("Link Button")!.Clicked += Controllers.Get<LockedProfileController>().OpenSafety;
        GetComponentByName<ButtonUI>("Close Button")!.Clicked += Close;
        isShown = true;
        Complete(IntroQuestId.intro_quest_2022_explore_6b_Reporting_Safety);
        if (RootUIContainer.ActiveInputField?.Get<InputField>() is { } field)
            field.Deactivate();
    }

    protected override void OnDisposed()
    {
        if (isShown)
            Complete(IntroQuestId.intro_quest_2022_explore_6c_Reporting_SafetyClose);
        base.OnDisposed();
    }

    /// <summary>
    /// The task is discarded, so neither opening nor closing waits for the quest.
    /// </summary>
    private static void Complete(IntroQuestId step) => _ = IntroQuest.TryComplete(CancellationToken.None, step);
}
