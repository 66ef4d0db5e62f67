using System.Numerics;

namespace Zephra.Social;

/// <summary>
/// Keeps a player's menu and its card on the screen: below the player, or above him if there is too little space. Checked in each frame,
/// because the card's height can change.
/// </summary>
internal sealed class ActivityMenuPlace : Component
{
    private const float Margin = 20f;

    private Vector2 shift;

    public RectTransform? Player { get; set; }

    public RectTransform? Card { get; set; }

    protected override void OnLateFrame()
    {
        var root = Managers.UIManager.RootContainer!.RectTransform;
        var place = root.WorldToLocalPoint(RectTransform.Position).AsVector2() - shift;
        var reach = MathF.Max(0f, ((root.Width - RectTransform.Width) / 2f) - Margin);
        var card = Card.OrNull()?.Height ?? 0f;
        var isTooLow = place.Y - (RectTransform.Height / 2f) - card < Margin - (root.Height / 2f);
        var wanted = new Vector2(Math.Clamp(place.X, -reach, reach) - place.X, isTooLow ? RectTransform.Height + card + (Player.OrNull()?.Height ?? 0f) : 0f);
        if (wanted == shift)
            return;

        RectTransform.AnchoredPosition += wanted - shift;
        shift = wanted;
    }
}
