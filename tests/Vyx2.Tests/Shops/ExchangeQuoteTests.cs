/*
 * Checks the quote in whole steps: at fee 10 and step 5, wanting 51 takes 10 for 100, since 5
 * brings just 50. Fractions received are cut (3 × 2.5 gives 7), and zero or less still quotes one
 * step.
 */
using Vyx2.Quests;
using Vyx2.Shops;

namespace Vyx2.Tests.Shops;

public sealed class ExchangeQuoteTests
{
    [Theory]
    [InlineData(10f, 5, 0, 5, 50)]
    [InlineData(10f, 5, -20, 5, 50)]
    [InlineData(10f, 5, 50, 5, 50)]
    [InlineData(10f, 5, 51, 10, 100)]
    [InlineData(1f, 1, 7, 7, 7)]
    [InlineData(2.5f, 1, 7, 3, 7)]
    [InlineData(2.5f, 1, 8, 4, 10)]
    [InlineData(0.7f, 1, 7, 10, 7)]
    public void The_fewest_steps_bring_at_least_what_is_wanted(float fee, int step, int wanted, int pay, int receive) =>
        Assert.Equal((pay, receive), ExchangeCurrencyViewModel.Quote(new CurrencyDefinition { ExchangeFee = fee, MinAmount = step }, wanted));
}
