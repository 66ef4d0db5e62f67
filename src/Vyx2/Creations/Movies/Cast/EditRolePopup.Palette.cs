/*
 * Supplies the colours and names for roles, with a random pick from each. A new
 * AvatarMovieProperty starts with a random colour from here. The popup's buttons get their colours
 * by index, so the order of the list decides which button shows which colour.
 */
namespace Vyx2.Creations;

public sealed partial class EditRolePopup
{
    /// <summary>The colours that the player can choose for a role.</summary>
    public static IReadOnlyList<Color> Colors { get; } =
    [
        new(0.76f, 0.08f, 0.16f), new(0.83f, 0.1f, 0.48f), new(0.62f, 0.14f, 0.72f), new(0.15f, 0.36f, 0.83f), new(0.3f, 0.76f, 0.8f),
        new(0.15f, 0.66f, 0.29f), new(0.42f, 0.41f, 0.18f), new(0.89f, 0.55f, 0.14f), new(0.56f, 0.56f, 0.56f), new(0f, 0f, 0f),
    ];

    public static IReadOnlyList<string> RandomNames { get; } =
    [
        "Alex", "Ash", "Billy", "Charlie", "Eddie", "Gabriel", "Jamie", "Kai", "Kelly", "Kim",
        "Lee", "Max", "Phoenix", "Ray", "Robin", "Sam", "Taylor", "Terry", "Toby", "Val",
    ];

    public static Color GetRandomColor() => Colors[Random.Shared.Next(Colors.Count)];

    public static string GetRandomRoleName() => RandomNames[Random.Shared.Next(RandomNames.Count)];
}
