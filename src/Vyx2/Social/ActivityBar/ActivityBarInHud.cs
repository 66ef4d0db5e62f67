using System.Numerics;
using Vyx2.Hud;
using Vyx2.MiniGames;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Gives the bar its place on the main screen, and on the stages of mini-games, to which friends are invited.</summary>
public sealed class ActivityBarInHud : PartOfMainScreen
{
    /// <summary>Below this width the gap in the top bar is too small, and the bar gets a row of its own under the corner buttons.</summary>
    private const float WidthWithGap = 1400f;

    private static readonly (Vector2 Position, Vector2 Size) OwnRow = (new(0f, -312f), new(-44f, 132f));

    /// <summary>Below the podiums.</summary>
    private static readonly (Vector2 Position, Vector2 Size) RowInQuiz = (new(0f, -1256f), new(-44f, 132f));

    private static readonly (Vector2 Position, Vector2 Size) RowInContest = (new(0f, -1640f), new(-44f, 132f));

    private RectTransform strip = null!;
    private (Vector2 Position, Vector2 Size) gap;

    protected override bool IsWanted => base.IsWanted || (MiniGameHelper.IsPlayingAnyMiniGame() && IsShown(PersistentUIType.MainUITop));

    private static (Vector2 Position, Vector2 Size) Row =>
        MiniGameHelper.IsPlayingMiniGame(MiniGameType.Quiz) ? RowInQuiz
        : MiniGameHelper.IsPlayingMiniGame(MiniGameType.DressUp) ? RowInContest
        : OwnRow;

    protected override void OnCreated()
    {
        strip = this.Get<UILoadable>()!.GetComponentById("activity-bar-strip")!.RectTransform;
        gap = (strip.AnchoredPosition, strip.SizeDelta);
        base.OnCreated();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        (strip.AnchoredPosition, strip.SizeDelta) = RectTransform.Width >= WidthWithGap ? gap : Row;
    }
}
