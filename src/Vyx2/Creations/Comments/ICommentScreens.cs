using Engine.Text;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Counts and shows what players have written below a creation.</summary>
public interface ICommentScreens
{
    /// <summary>Null where the number did not come.</summary>
    Task<int?> GetCommentsCount(string ugcId, CancellationToken token);

    /// <summary>Fills the container with the still empty comments of a status, below its text; null where the screen did not load.</summary>
    /// <param name="counter">Follows the number of comments from then on.</param>
    Task<ICommentScreen?> OpenForStatus(PGCDownloadingInfoBase status, string text, RectTransform container, TextGraphic counter, CancellationToken token);
}
