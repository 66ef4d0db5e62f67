/*
 * Binds the comments panel to a creation, whose record supplies the subject, the preview's title
 * and its snapshot.
 */
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Zephra.Creations;
using Zephra.Social;

namespace Vyx2.Creations;

public class UGCComments(Button commentsButton, RectTransform container, TextGraphic commentsCounterText)
    : VYX2Comments(commentsButton, container, commentsCounterText)
{
    private UgcInfo? ugcInfo;

    protected override bool ShowBackButton => false;

    /// <summary>
    /// Has to run before the panel opens, which needs the subject. The record must have an id; a
    /// negative count is fetched.
    /// </summary>
    public void SetEntity(UgcInfo ugcInfo, Profile? owner, int initialCommentsCount)
    {
        this.ugcInfo = ugcInfo;
        SetEntity(new CommentSubject(CommentEntityType.UGC, ugcInfo.Id!, owner, ugcInfo.Type, ugcInfo), initialCommentsCount);
    }

    protected override async Task<Texture?> GetSnapshot(CancellationToken token) => await UgcManager.GetUgcSnapshot(ugcInfo, token);

    protected override string GetPreviewText() => ugcInfo?.Title ?? "";
}
