using Engine.Text;
using Engine.UI;

namespace Vyx2.Creations;

public sealed class MyHomeComments(Button commentsButton, RectTransform container, TextGraphic commentsCounterText)
    : UGCComments(commentsButton, container, commentsCounterText)
{
    protected override bool ShowBackButton => true;

    /// <summary>A home has no name until its owner saves it for the first time.</summary>
    protected override string GetPreviewText() => base.GetPreviewText() is { Length: > 0 } title ? title : Managers.LocalizationManager.Translate("VYX2_PROFILE_HOME");
}
