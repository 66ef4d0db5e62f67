/*
 * Carries a country, with a type that separates a requested change from a clicked flag.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class CountryEvent(CountryEventType type, CountryModel model) : EventBase
{
    public CountryEventType Type { get; } = type;

    public CountryModel Model { get; } = model;
}
