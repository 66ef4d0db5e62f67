using Engine.Tweens;
using Engine.UI;

namespace Vyx2.UI;

/// <summary>Fades a graphic between three levels: invisible, faint and fully visible.</summary>
public sealed class AlphaController(Graphic target, float semiValue, float minValue, float maxValue)
{
    private AlphaState currentState;
    private float tweenDuration = 1f;

    public enum AlphaState
    {
        Unspecified = 0,
        None = 1,
        Semi = 2,
        Full = 3,
    }

    /// <summary>Raised with the current alpha at every step of a fade.</summary>
    public event Action<float>? AlphaValueChanged;

    public void SwitchTo(AlphaState state)
    {
        if (state == currentState)
            return;

        currentState = state;
        switch (state)
        {
            case AlphaState.None:
                FadeTo(minValue);
                break;
            case AlphaState.Semi:
                FadeTo(semiValue);
                break;
            case AlphaState.Full:
                FadeTo(maxValue);
                break;
        }
    }

    /// <summary>Restarts the fade after the graphic's colour has been changed by other code.</summary>
    public void BaseColorChanged()
    {
        App.Tweens.Kill(target);
        var state = currentState;
        currentState = AlphaState.Unspecified;
        SwitchTo(state);
    }

    public void SetTweenDuration(float seconds) => tweenDuration = seconds;

    private void FadeTo(float alpha)
    {
        App.Tweens.Kill(target);
        target.TweenColor(target.Color.WithAlpha(alpha), tweenDuration).OnUpdate(() => AlphaValueChanged?.Invoke(target.Color.A));
    }
}
