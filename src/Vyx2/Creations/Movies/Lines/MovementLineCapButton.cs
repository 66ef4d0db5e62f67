using System.Numerics;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;

namespace Vyx2.Creations;

/// <summary>The cap at one end of a movement line. The player presses it to edit that end.</summary>
public sealed class MovementLineCapButton : ZephraBehaviour, IPressHandler
{
    private bool buttonEnabled = true;

    public event Action? Pressed;

    /// <summary>The object that is moved to the end of the line.</summary>
    public Transform Root { get; set; } = null!;

    public TextGraphic Text { get; set; } = null!;

    public Image Image { get; set; } = null!;

    public Sprite ActiveBackground { get; set; } = null!;

    public Sprite InactiveBackground { get; set; } = null!;

    public float BigSize { get; set; } = 15f;

    public float SmallSize { get; set; } = 10f;

    public void SetActive() => Look(ActiveBackground, BigSize);

    public void SetInactiveBig() => Look(InactiveBackground, BigSize);

    public void SetInactiveSmall() => Look(InactiveBackground, SmallSize);

    public void SetSize(float size) => (Transform as RectTransform)?.SetSize(new Vector2(size));

    public void SetText(string text) => Text.Text = text;

    public void SetPosition(Vector3 position) => Root.Position = position;

    public void EnableButton() => buttonEnabled = true;

    public void DisableButton() => buttonEnabled = false;

    /// <summary>Reacts to the press and not to the click, because the same press can go on to drag the end.</summary>
    public void OnPointerDown(PointerEvent e)
    {
        if (buttonEnabled && e.IsPrimary)
            Pressed?.Invoke();
    }

    public void OnPointerUp(PointerEvent e)
    {
    }

    private void Look(Sprite background, float size)
    {
        Image.Sprite = background;
        SetSize(size);
    }
}
