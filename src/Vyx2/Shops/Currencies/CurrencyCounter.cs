using System.Collections;
using System.Numerics;
using Engine.Text;
using Engine.Tweens;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Counts a balance up or down to its new value while the icon beside it reacts.</summary>
public sealed class CurrencyCounter
{
    private const float SecondsBeforeCounting = 1f;
    private const float SecondsOfCounting = 0.4f;
    private const float IconSeconds = 0.5f;
    private const float FullTurns = 720f;

    private readonly Action<string> showText;
    private readonly Transform icon;

    public CurrencyCounter(TextUI? textField, ImageUI icon)
        : this(text => textField.OrNull()?.SetText(text), icon.Transform)
    {
    }

    public CurrencyCounter(TextGraphic? textField, Image icon)
        : this(text => textField.OrNull()?.SetText(text), icon.Transform)
    {
    }

    private CurrencyCounter(Action<string> showText, Transform icon) => (this.showText, this.icon) = (showText, icon);

    public int TargetValue { get; set; }

    /// <summary>The number that is shown at the moment.</summary>
    public int VisualValue { get; private set; }

    /// <summary>Whether a value has to be counted to. That can also be the value shown, if the counter is about to leave it for another.</summary>
    public bool ShouldRun(int targetValue) => targetValue != VisualValue || targetValue != TargetValue;

    /// <summary>Shows a value without counting.</summary>
    public void Set(int value)
    {
        TargetValue = value;
        Show(value);
    }

    /// <summary>Counts to the new value. The caller starts this routine, and must stop the previous one first.</summary>
    public IEnumerator Run(int newTarget)
    {
        TargetValue = newTarget;
        AnimateIcon();
        yield return App.Loop.Seconds(SecondsBeforeCounting);
        while (ShouldRun(TargetValue))
        {
            var difference = Math.Abs(TargetValue - VisualValue);
            Show(VisualValue + Math.Sign(TargetValue - VisualValue) * GetIncrement(difference));
            yield return App.Loop.Seconds(SecondsOfCounting / difference);
        }
    }

    /// <summary>Returns the size of one counting step. Large differences use steps that change all digits, and no step passes the target.</summary>
    public static int GetIncrement(int diff) => diff switch
    {
        < 100 => 1,
        < 1_000 => 11,
        < 10_000 => 111,
        _ => 1111,
    };

    /// <summary>Stops the animation of the icon at once.</summary>
    public void Kill()
    {
        if (icon.IsAlive())
            App.Tweens.Kill(icon);
    }

    private void AnimateIcon()
    {
        if (!icon.IsAlive() || !ShouldRun(TargetValue))
            return;

        App.Tweens.Kill(icon, complete: true);
        if (VisualValue < TargetValue)
            icon.PunchScale(new Vector3(1.2f), IconSeconds, vibrato: 4);
        else
            icon.TweenLocalEuler(new Vector3(0f, 0f, FullTurns), IconSeconds, shortest: false);
    }

    private void Show(int value)
    {
        VisualValue = value;
        showText(FormattingUtility.GetFormattedNumber(value));
    }
}
