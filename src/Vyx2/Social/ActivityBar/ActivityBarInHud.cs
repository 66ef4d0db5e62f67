using System.Numerics;
using Vyx2.Hud;
using Vyx2.MiniGames;
using Vyx2.Rooms;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Places the activity bar on the main screen. It is also shown on the stages of mini-games, because friends are invited there.</summary>
public sealed class ActivityBarInHud : PartOfMainScreen
{
    /// <summary>The minimum window width for the gap in the top bar. In narrower windows the activity bar has its own row.</summary>
    private const float WidthWithGap = 1400f;

    private static readonly (Vector2 Position, Vector2 Size) OwnRow = (new(0f, -312f), new(-44f, 132f));

    private RectTransform strip = null!;
    private (Vector2 Position, Vector2 Size) gap;

    private bool isChatAway;

    /// <summary>A friend's menu may show an invitation or a question, which would be lost if a notice covered it.</summary>
    public override bool HasOpenScreen => ActivityBarSubMenuPresenter.IsOpen;

    protected override bool IsWanted => base.IsWanted ||
        (IsShown(PersistentUIType.MainUITop) && MiniGameHelper.Current is { } game && !(game.HidesActivityBarWithChat && isChatAway)
            && Managers.SceneManager.Current is not MiniGameSceneContext { Controller.NeedsPlaceOfActivityBar: true });

    private (Vector2 Position, Vector2 Size) Place => (MiniGameHelper.Current, RectTransform.Width) switch
    {
        ({ } game, >= WidthWithGap) => game.ActivityBarIn(RectTransform.Size) ?? gap,
        ({ } game, _) => (new(0f, HeightOn(game) - RectTransform.Height), OwnRow.Size),
        (_, >= WidthWithGap) => gap,
        _ => OwnRow,
    };

    protected override void OnCreated()
    {
        strip = this.Get<UILoadable>()!.Part("activity-bar-strip").RectTransform;
        gap = (strip.AnchoredPosition, strip.SizeDelta);
        this.Listen<ToggleChatInputEvent>(OnToggleChatInput);
        base.OnCreated();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (!IsVisible)
            ActivityBarSubMenuPresenter.PutAside();
        (strip.AnchoredPosition, strip.SizeDelta) = Place;
    }

    private static float HeightOn(MiniGameFactory game) => App.Screen.Height > App.Screen.Width ? game.ActivityBarHeight : MiniGameFactory.ActivityBarAboveChat;

    private void OnToggleChatInput(ToggleChatInputEvent e) => isChatAway = !e.Enable;
}
