/*
 * Remembers the latest number of avatars and writes it with the limit into a text field, as in
 * "3/8". The number may come before the field: it is kept, and SetCounterTextfield shows it later.
 * MovieConfig must be set before a field is filled.
 */
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Shows how many avatars a creation contains, and how many are allowed.</summary>
public sealed class AvatarCounterController : ZephraBehaviour
{
    private static readonly StaticState<AvatarCounterController?> Live = new(() => null);

    private TextUI? textfield;
    private int avatarCount;

    public static AvatarCounterController? Instance => Live.Value.OrNull();

    public MovieConfig MovieConfig { get; set; } = null!;

    public void SetCounterTextfield(TextUI counterTextfield)
    {
        textfield = counterTextfield;
        AvatarCountChanged(avatarCount);
    }

    public void AvatarCountChanged(int amount)
    {
        avatarCount = amount;
        textfield.OrNull()?.SetValueOverride($"{amount}/{MovieConfig.MaxAvatars}");
    }

    protected override void OnAwake() => Live.Value = this;

    protected override void OnDestroyed()
    {
        // A newer instance may have taken the place already and must stay registered.
        if (Live.Value == this)
            Live.Value = null;
    }
}
