/*
 * Fetches comment counts and opens the comments popup inside a container that the caller owns. The
 * caller gets the popup as an ICommentScreen, and has to call LoadComments on it for the list
 * itself.
 */
using Engine.Text;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Creations;

public sealed class CommentScreens : ICommentScreens
{
    public Task<int?> GetCommentsCount(string ugcId, CancellationToken token) =>
        Services.CommentsService.GetCommentsCount(CommentEntityType.UGC, ugcId, token);

    public async Task<ICommentScreen?> OpenForStatus(PGCDownloadingInfoBase status, string text, RectTransform container, TextGraphic counter, CancellationToken token)
    {
        var popup = Managers.UIManager.Open<VYX2CommentsPopupUI>(showAtStart: false);
        try
        {
            popup.RectTransform.SetParent(container, keepWorldPlacement: false);
            popup.RectTransform.FitToParent();
            // Waits for either outcome, because waiting for success alone might not end after a
            // failure.
            await App.Loop.Until(() => popup.IsLoaded() || popup.IsFailed(), token);
            if (popup.IsFailed())
                return null;

            var owner = await ProfileManager.Instance.GetProfileFromCacheOrService(status.Owner, token);
            popup.SetupCommentsData(counter, new CommentSubject(CommentEntityType.UGC, status.Id!, owner, status.Type), hasBackButton: true, hasCloseButton: false);
            popup.Show(withTransition: true);
            // A status has its own preview, which shows the text passed in and no icon; an owner
            // who was not found gives an empty name.
            await popup.LoadPreviewLoadable(VYX2CommentsPopupUI.CommentsPreviewStatusUpdateLoadableID, text, owner?.Name ?? "", icon: null, token);
            return popup;
        }
        catch
        {
            // The caller closes only what it was given.
            popup.Close();
            throw;
        }
    }
}
