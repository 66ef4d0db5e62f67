/*
 * Shows the comments on a home, with a back button, and passes the title through
 * MyHomeManager.NameOf for the preview.
 */
using Engine.Text;
using Engine.UI;

namespace Vyx2.Creations;

public sealed class MyHomeComments(Button commentsButton, RectTransform container, TextGraphic commentsCounterText)
    : UGCComments(commentsButton, container, commentsCounterText)
{
    protected override bool ShowBackButton => true;

    protected override string GetPreviewText() => MyHomeManager.NameOf(base.GetPreviewText());
}
