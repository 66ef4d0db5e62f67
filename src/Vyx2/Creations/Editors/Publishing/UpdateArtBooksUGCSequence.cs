using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UpdateArtBooksUGCSequence : UpdateUGCSequenceBase
{
    protected override string PopupTitleKey => "VYX2_ARTBOOKS_PUBLISH";

    protected override string PopupDescriptionKey => "VYX2_ARTBOOK_NAME";

    protected override string PreRegistrationKey => "VYX2_PREREGISTRATION_ARTBOOKS";

    protected override string QuillfenLocationKey => "artbook_editor";

    protected override string DailyLimitsFirstText => "VYX2_UGC_DAILYLIMIT_ARTBOOKS_FIRSTTEXT";

    protected override string DailyLimitsSecondText => "VYX2_UGC_DAILYLIMIT_ARTBOOKS_SECONDTEXT";

    protected override VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.UPDATE_ARTBOOK_DAILY_LIMIT;
}
