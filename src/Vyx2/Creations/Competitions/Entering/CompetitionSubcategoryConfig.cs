/*
 * Ties this browser subcategory to its data provider by class name, so renaming the class changes
 * the entry too.
 */
using Zephra.UI;

namespace Vyx2.Creations;

public sealed class CompetitionSubcategoryConfig : BrowserSubCategoryConfig
{
    /// <inheritdoc cref="Zephra.Creations.UgcBrowserSubCategoryConfig.DataProviders"/>
    public static IReadOnlyList<string> DataProviders { get; } = [nameof(BrowserDataProviderCompetitionSubmissions)];
}
