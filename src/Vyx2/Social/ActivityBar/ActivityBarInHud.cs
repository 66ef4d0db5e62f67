using System.Numerics;
using Vyx2.Hud;
using Vyx2.MiniGames;
using Vyx2.Rooms;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Gives the bar its place on the main screen, and on the stages of mini-games, to which friends are invited.</summary>
public sealed class ActivityBarInHud : PartOfMainScreen
{
    /// <summary>Below this width the gap in the top bar is too small, and the bar gets a row of its own under the corner buttons.</summary>
    private const float WidthWithGap = 1400f;

    private static readonly (Vector2 Position, Vector2 Size) OwnRow = (new(0f, -312f), new(-44f, 132f));

    /// <summary>Where the chat begins in a wide window.</summary>
    private const float WidthBesideChat = 580f;

    /// <summary>Below the podiums.</summary>
    private static readonly (Vector2 Position, Vector2 Size) RowInQuiz = (new(0f, -1256f), new(-44f, 132f));

    private static readonly (Vector2 Position, Vector2 Size) RowInContest = (new(0f, -1590f), new(-44f, 132f));

    private RectTransform strip = null!;
    private (Vector2 Position, Vector2 Size) gap;

    private bool isChatAway;

    /// <summary>In the contest the wardrobe takes the place of the chat, and that of the bar beside it.</summary>
    protected override bool IsWanted =>
        base.IsWanted || (IsShown(PersistentUIType.MainUITop) && (IsIn(MiniGameType.Quiz) || (IsIn(MiniGameType.DressUp) && !isChatAway)));

    private (Vector2 Position, Vector2 Size) Place => (RectTransform.Width >= WidthWithGap, IsIn(MiniGameType.Quiz), IsIn(MiniGameType.DressUp)) switch
    {
        // The theme hangs in the gap.
        (true, _, true) => (new((WidthBesideChat - RectTransform.Width) / 2f, -917f), new(WidthBesideChat - RectTransform.Width - 44f, 132f)),
        (true, _, _) => gap,
        (_, true, _) => RowInQuiz,
        (_, _, true) => RowInContest,
        _ => OwnRow,
    };

    protected override void OnCreated()
    {
        strip = this.Get<UILoadable>()!.GetComponentById("activity-bar-strip")!.RectTransform;
        gap = (strip.AnchoredPosition, strip.SizeDelta);
        EventBus.Instance.BindToEvent<ToggleChatInputEvent>(OnToggleChatInput);
        base.OnCreated();
    }

    protected override void OnRemoved()
    {
        EventBus.Instance.UnbindFromEvent<ToggleChatInputEvent>(OnToggleChatInput);
        base.OnRemoved();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        (strip.AnchoredPosition, strip.SizeDelta) = Place;
    }

    private static bool IsIn(MiniGameType game) => MiniGameHelper.IsPlayingMiniGame(game);

    private void OnToggleChatInput(ToggleChatInputEvent e) => isChatAway = !e.Enable;
}
