/*
 * Run opens the conversation, offers it as the result output and adds it to
 * CloseAllConversations.OpenedConversations, while the optional change to the shields waits in
 * LeaveBubbleOpen until the popup raises OnLoaded.
 */
namespace Vyx2.Quests;

/// <summary>Opens a conversation. If the screen is shielded, only the speech bubble can be clicked.</summary>
public sealed class OpenConversationUnit : ActionUnit
{
    private readonly ValueInput<string?> conversationId;
    private readonly ValueInput<string?> conversationLayer;
    private readonly ValueInput<bool> shieldPunch;
    private ConversationPopup? result;

    public OpenConversationUnit()
        : base("inputTrigger", "outputTrigger")
    {
        conversationId = AddValueInput<string?>("ConversationId", null);
        conversationLayer = AddValueInput<string?>("ConversationLayer", null);
        shieldPunch = AddValueInput("ShieldPunch", false);
        AddValueOutput("result", () => result);
    }

    protected override void Run()
    {
        // Cleared first, so that the output gives null, and not the popup of an earlier run, if
        // ShowConversation throws.
        result = null;
        try
        {
            result = ConversationPopup.ShowConversation(conversationId.Value!, conversationLayer.Value);
            CloseAllConversations.OpenedConversations.Add(result);
            if (shieldPunch.Value)
                result.OnLoaded += LeaveBubbleOpen;
        }
        catch (Exception e)
        {
            // The exception is reported and goes no further, so Run returns normally even if no
            // conversation was opened.
            Report.Exception(e, "OpenConversationUnit failed");
        }
    }

    private static void LeaveBubbleOpen(ConversationPopup popup)
    {
        ShieldManager.Instance.ClearAndPunchHole(popup.RootUi);
        ShieldManager.Instance.PunchConstantHoles();
    }
}
