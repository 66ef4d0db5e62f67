/*
 * Dispatches moderation events by type; only opening a creation for the moderation tool has an
 * effect in this class.
 */
using Zephra.Creations;

namespace Zephra.Account;

public class ModerationEventHandler : IEventHandler<ModerationEvent>
{
    public void Execute(ModerationEvent e)
    {
        switch (e.Type)
        {
            case ModerationEventType.SHOW_UGC_CONTENT:
                HandleShowContent(e.Payload);
                break;
            case ModerationEventType.OPEN_UGC_IN_MOD_TOOL:
                HandleOpenUGCInModTool(e.Payload);
                break;
        }
    }

    protected virtual void HandleShowContent(IModerationPayload? payload)
    {
    }

    /// <summary>
    /// Needs a ModerationUgcPayload: another type fails at the cast, and null fails when Model is
    /// read.
    /// </summary>
    protected virtual void HandleOpenUGCInModTool(IModerationPayload? payload) =>
        UGCInitializationSetup.ReportUGCOpenedToModerationTool(((ModerationUgcPayload)payload!).Model.ContentId);
}
