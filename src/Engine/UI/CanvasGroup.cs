using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Changes the opacity of all graphics on its object and below it together, and can let clicks pass through them.</summary>
public sealed class CanvasGroup : Component, IHitFilter
{
    private float alpha = 1f;

    public bool TakesHits { get; set; } = true;

    public float Alpha
    {
        get => alpha;
        set
        {
            value = Maths.Clamp01(value);
            if (value == alpha)
                return;

            alpha = value;
            App.Current?.Stage.MarkChanged();
        }
    }

    bool IHitFilter.Accepts(Vector2 screenPoint, Camera? camera) => TakesHits;

    protected internal override void OnAttached() => SceneObject.MakeRect();
}
