/*
 * Shows one line of the chat feed on ListsPage and sizes itself to the words. MakeTemplate builds
 * a sleeping model with both backgrounds and a text, and the pool hands out copies that wake in
 * OnGet and sleep again in OnBeforeRelease. Say sets everything that depends on the line, so a
 * reused bubble keeps nothing of its last one.
 */
using System.Numerics;
using Engine;
using Engine.Text;
using Zephra.Core;

namespace Gallery.Pages;

/// <summary>A speech bubble as high as its text.</summary>
internal sealed class TalkBubble : Component, IPooledObject
{
    private const float Widest = 380f;
    private const float Margin = 22f;
    private const float Tail = 10f;

    /// <summary>Stays asleep; the pool copies it.</summary>
    public static TalkBubble MakeTemplate(Transform parent)
    {
        var bubble = new SceneObject("bubble", parent, rect: true, active: false).AddComponent<TalkBubble>();
        bubble.RectTransform.AnchorMin = bubble.RectTransform.AnchorMax = bubble.RectTransform.Pivot = Vector2.UnitY;
        Ink.AddImage(bubble.Transform, "art/panels/bubble", "other").RectTransform.Stretch();
        Ink.AddImage(bubble.Transform, "art/panels/bubble_own", "own").RectTransform.Stretch();
        // The lower inset has the tail added, so that the words stay clear of it.
        Ink.AddText(bubble.Transform, "", 28f, TextAlignment.TopLeft).RectTransform.Stretch(Margin, Margin + Tail, Margin, Margin);
        return bubble;
    }

    public void Say(string words, bool isOwn)
    {
        // Found by the names given in MakeTemplate; the two must change together.
        Transform.Find("own")!.SceneObject.SetActive(isOwn);
        Transform.Find("other")!.SceneObject.SetActive(!isOwn);
        var text = this.GetInChildren<TextGraphic>(includeInactive: true)!;
        text.Text = words;
        // One spare unit keeps rounding from breaking a line that just fits. Longer text is held
        // to 380 and wraps.
        var width = MathF.Min(Widest, text.GetPreferredSize(0f, 0f).X + 1f);
        // The height is measured at the final width, so wrapped lines count. Text cut to 380 gives
        // a bubble 380 + 44 = 424 wide, and the height grows by 44 + 10 = 54.
        RectTransform.SizeDelta = new Vector2(width, text.GetPreferredSize(width, 0f).Y) + new Vector2(2f * Margin, 2f * Margin + Tail);
        // Own bubbles hang from the top right corner, others from the top left.
        RectTransform.AnchorMin = RectTransform.AnchorMax = RectTransform.Pivot = isOwn ? Vector2.One : Vector2.UnitY;
    }

    void IPooledObject.OnCreated()
    {
    }

    public void OnBeforeDestroy()
    {
    }

    public void OnGet() => SceneObject.SetActive(true);

    public void OnBeforeRelease() => SceneObject.SetActive(false);

    public void SetParent(Transform parent) => Transform.SetParent(parent, keepWorldPlacement: false);
}
