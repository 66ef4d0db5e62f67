/*
 * Gathers category names as compile-time constants, which other assemblies copy when they are
 * built. Upper and lower case are mixed, as in "avatar" and "Looks", so use the constants instead
 * of typing the names.
 */
namespace Vyx2.Creations;

/// <summary>The names that the store uses for the kinds of creations.</summary>
public static class UGCTypeStrings
{
    public const string Avatar = "avatar";
    public const string Looks = "Looks";
    public const string ArtBooks = "ArtBooks";
    public const string Movies = "Movies";
    public const string Designs = "Designs";
    public const string Photos = "Photos";
    public const string MyHome = "MyHome";
    public const string WAYD = "WAYD";
    public const string ProfilePopup = "profilepopup";
    /// <summary>
    /// The values omit the prefix SubCategory.
    /// </summary>
    public const string SubCategoryRecentUgc = "RecentUgc";
    public const string SubCategoryMyUgc = "MyUgc";
    public const string SubCategoryTopWeeklyUgc = "TopWeeklyUgc";
}
