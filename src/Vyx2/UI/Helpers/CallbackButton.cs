/*
 * Instantiates a button from a template under a parent and passes its clicks to the callback that
 * Setup stored last.
 */
using Engine.Text;
using Engine.UI;

namespace Vyx2.UI;

/// <summary>A button that is created by code, with a text and a callback.</summary>
public sealed class CallbackButton : Component
{
    private Callback? callback;

    public delegate void Callback();

    public TextGraphic BtnTextfield { get; set; } = null!;

    public static CallbackButton Create(Callback? callback, string btnText, Transform parent)
    {
        var button = App.Resources.Load<SceneObject>("templates/CallbackButton").Instantiate(parent).Get<CallbackButton>()!;
        button.Setup(callback, btnText);
        return button;
    }

    public void Setup(Callback? onClick, string btnText) => (callback, BtnTextfield.Text) = (onClick, btnText);

    /// <summary>
    /// The lambda reads the field at each click, so Setup can swap the callback without adding a
    /// second handler; null makes clicks do nothing.
    /// </summary>
    protected override void OnCreated() => this.Get<Button>()!.Clicked.Add(() => callback?.Invoke());

    protected override void OnRemoved() => callback = null;
}
