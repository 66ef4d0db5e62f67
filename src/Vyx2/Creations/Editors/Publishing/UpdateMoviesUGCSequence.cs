using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class UpdateMoviesUGCSequence : UpdateUGCSequenceBase
{
    protected override string PopupTitleKey => "VYX2_MOVIES_PUBLISH";

    protected override string PopupDescriptionKey => "VYX2_MOVIES_NAME";

    protected override string PreRegistrationKey => "VYX2_PREREGISTRATION_MOVIES";

    protected override string QuillfenLocationKey => "movies_editor";

    protected override string DailyLimitsFirstText => "VYX2_UGC_DAILYLIMIT_MOVIES_FIRSTTEXT";

    protected override string DailyLimitsSecondText => "VYX2_UGC_DAILYLIMIT_MOVIES_SECONDTEXT";

    protected override VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.UPDATE_MOVIE_DAILY_LIMIT;
}
