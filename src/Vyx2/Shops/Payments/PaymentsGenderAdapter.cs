using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Reads and changes the gender whose items the player sees and orders: "Girl" or "Boy".</summary>
public sealed class PaymentsGenderAdapter(IPaymentsService paymentsService)
{
    public const string Girl = "Girl";
    public const string Boy = "Boy";

    public static PaymentsGenderAdapter Create() => new(ServiceLocator.GetInstance<IPaymentsService>());

    public string GetActiveGender() => AvatarGender.FromPaymentsGender(paymentsService.Gender) ?? AvatarGender.GetGender() ?? Girl;

    public void SetActiveGender(string? gender) => paymentsService.Gender = AvatarGender.ToPaymentsGender(gender);
}
