using Zephra.Flow;

namespace Vyx2.RedeemCode;

/// <summary>Lets the player change a code for what it is worth.</summary>
public sealed class RedeemCodePresenter : BasePresenter
{
    private const string ScreenId = "3a2c4b5f-a72a-4835-9730-f69464bd6ede";

    private RedeemCodePresenter() => View = Managers.UIManager.OpenById(ScreenId, "Front");

    /// <param name="gender">That of the avatar, for codes that are worth clothes.</param>
    public static RedeemCodePresenter Open(string? gender) => new();
}
