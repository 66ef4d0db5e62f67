/*
 * Bundles the loaded settings and the opening wish into what the view model's WithContext
 * receives.
 */
using Zephra.UI;

namespace Zephra.Creations;

public sealed record UgcBrowserContext(
    string BrowserType,
    BrowserConfigBase? Config,
    string SelectedCategory,
    string SelectedSubcategory,
    object? ProviderData,
    CreateUgcButtonVisibility CreateUgcButtonVisibility)
    : IBrowserContext;
