namespace Engine.UI;

/// <summary>Makes all graphics of its object and below it more transparent together.</summary>
public sealed class CanvasGroup : Component
{
    private float alpha = 1f;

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

    protected internal override void OnAttached() => SceneObject.MakeRect();
}
