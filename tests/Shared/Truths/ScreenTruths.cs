using System.Numerics;
using Engine.Text;
using Engine.UI;
using Vyx2.Hud;
using Zephra.Assets;
using Zephra.Core;

namespace Engine.Testing;

/// <summary>What is true of each screen while nothing moves on it.</summary>
internal static class ScreenTruths
{
    /// <summary>Pixels by which two controls may lie over each other, as their corners and shadows do.</summary>
    private const float Touching = 8f;

    private const float ScrollSlack = 1f;

    public const string Apology = "the screen says ";

    /// <summary>The texts for failures that have no words of their own.</summary>
    private static readonly string[] Apologies =
    [
        "ZEP_GENERIC_ERROR", "ZEP_GENERIC_LOGIN_ERROR", "ZEP_PURCHASE_WENT_WRONG", "ZEP_STORE_ERROR_UNKNOWN", "VYX2_SOMETHINGWENTWRONG", "SORRY_SOMETHING_WENT_WRONG",
    ];

    public static IEnumerable<string> FindLies() => [.. FindApologies(), .. Eye.Flaws(), .. ListsPastTheirEnd(), .. CoveredPartsOfMainScreen()];

    private static IEnumerable<string> FindApologies()
    {
        var apologies = Apologies.Select(key => ServiceLocator.GetInstance<ILocalizationManager>().Translate(key)).ToHashSet();
        return App.Scenes.FindAll<TextGraphic>().Where(text => apologies.Contains(Eye.WordsOf(text)) && Eye.Sees(text)).Select(text => $"{Apology}\"{Eye.WordsOf(text)}\"");
    }

    private static IEnumerable<string> ListsPastTheirEnd()
    {
        foreach (var list in App.Scenes.FindAll<ScrollView>().Where(list => list is { IsActiveAndEnabled: true, IsDragged: false } && Eye.AlphaOf(list) > 0f))
        {
            if (list.Content is { } content && list.Movement != ScrollMovement.Unrestricted && IsPastItsEnd(list, content))
                yield return $"the list {Eye.PathOf(list.Transform)} stands past its end";
        }
    }

    private static bool IsPastItsEnd(ScrollView list, RectTransform content)
    {
        var (view, position) = (list.Viewport.Size, list.NormalizedPosition);
        return (list.Horizontal && IsPast(position.X, content.Width - view.X)) || (list.Vertical && IsPast(position.Y, content.Height - view.Y));
    }

    private static bool IsPast(float position, float hidden) => hidden > 0f && (position * hidden < -ScrollSlack || (position - 1f) * hidden > ScrollSlack);

    /// <summary>Only between screens: what a screen opens over the main one may cover it.</summary>
    private static IEnumerable<string> CoveredPartsOfMainScreen()
    {
        if (!Notices.IsCalm)
            yield break;

        var controls = App.Scenes.FindAll<Control>().Where(control => control.IsInteractable && Eye.AlphaOf(control) > 0.5f)
            .Select(control => (Control: control, Part: PartOfMainScreen(control), Area: Eye.AreaOf(control))).Where(one => one.Part is not null).ToList();
        for (var i = 0; i < controls.Count; i++)
        {
            foreach (var other in controls.Skip(i + 1).Where(other => other.Part != controls[i].Part && Overlap(other.Area, controls[i].Area)))
                yield return $"{Eye.PathOf(other.Control.Transform)} and {Eye.PathOf(controls[i].Control.Transform)} cover each other";
        }
    }

    private static SceneObject? PartOfMainScreen(Component thing) =>
        Eye.Ancestors(thing.Transform).Select(at => at.SceneObject).FirstOrDefault(PersistentUIManager.Instance.Owns);

    private static bool Overlap(Rect one, Rect other)
    {
        var common = Vector2.Min(one.Max, other.Max) - Vector2.Max(one.Min, other.Min);
        return common.X > Touching && common.Y > Touching;
    }
}
