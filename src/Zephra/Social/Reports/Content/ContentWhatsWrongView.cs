namespace Zephra.Social;

/// <summary>The first screen of a report about content; creations and comments share it.</summary>
[LoadableId("686527a2-085f-444e-b1f8-3e8a11a317c6")]
public abstract class ContentWhatsWrongView<TViewModel> : ReportSubView<TViewModel>
    where TViewModel : ReportViewModel
{
    protected override void SetUpControls()
    {
        NameInButtons("inappropriate", "dislike");
        Offer("inappropriate", ReportCategory.Inappropriate);
        Offer("dislike", ReportReason.Dislike);
    }
}
