/*
 * Turns a toggle into the choice of one model: when switched on it tells the static OnClick
 * receivers, then lets the subclass mark the model.
 */
using System.Numerics;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>A year or month in a list. The selected one stays selected if it is clicked again.</summary>
public abstract class BirthdayRenderer<TModel> : ItemListRendererToggle where TModel : class
{
    private const string ToggleId = "8c1fccf8-19fc-4141-8bc7-38ecf008663b";

    /// <summary>
    /// Static in a generic class, so each TModel has receivers of its own, shared by its renderers.
    /// </summary>
    private static readonly StaticState<Action<TModel>?> Clicked = new(() => null);

    public static event Action<TModel> OnClick
    {
        add => Clicked.Value += value;
        remove => Clicked.Value -= value;
    }

    public override Vector2 CalculateSpace(bool isVertical, RectTransform panel) => new(panel.Width, RectTransform.Height);

    protected abstract void Mark(TModel model);

    protected override void SetupComponents()
    {
        Toggle = GetComponentById<ToggleUI>(ToggleId);
        base.SetupComponents();
    }

    protected override void ValueChanged(bool state)
    {
        if (Model is not TModel model)
            return;

        if (state)
            Receivers.Tell(Clicked.Value, receiver => receiver(model));
        // Must follow the receivers: on a second click they clear the flag of this same model.
        Mark(model);
    }
}
