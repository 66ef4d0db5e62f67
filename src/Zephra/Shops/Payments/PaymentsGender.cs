namespace Zephra.Shops;

/// <summary>The numbers of the payments service.</summary>
public enum PaymentsGender
{
    Unknown = 0,
    Girl = 1,
    Boy = 2,
}
