namespace Vyx2.Avatars;

/// <summary>The controller of the clothes shop or dressing room that is open.</summary>
public static class CurrentAvatarCustomizationController
{
    private static readonly StaticState<AvatarCustomizationControllerBase?> Current = new(() => null);

    public static AvatarCustomizationControllerBase? Value
    {
        get => Current.Value;
        set => Current.Value = value;
    }
}
