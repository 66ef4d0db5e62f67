using Engine.Text;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Counts and shows what players have written below a creation.</summary>
public interface ICommentScreens
{
    /// <summary>Returns null if the number could not be fetched.</summary>
    Task<int?> GetCommentsCount(string ugcId, CancellationToken token);

    /// <summary>Shows a status and its comments in the container; returns null if the screen could not be loaded.</summary>
    /// <param name="counter">Shows the number of comments from then on.</param>
    Task<ICommentScreen?> OpenForStatus(PGCDownloadingInfoBase status, string text, RectTransform container, TextGraphic counter, CancellationToken token);
}
