namespace Zephra.Shops;

/// <summary>The gender for which items are bought. The payments service defines the numbers.</summary>
public enum PaymentsGender
{
    Unknown = 0,
    Girl = 1,
    Boy = 2,
}
