namespace Zephra.SignIn;

/// <summary>Names the player's <see cref="CountryModel"/> among the shared values.</summary>
public sealed class CurrentCountryModel;
