/*
 * Checks that the client learns from discovery whether its backend knows additions, and that an
 * unknown competition gives an empty list of placements.
 */
using LocalBackend;
using Vyx2.Creations;
using Zephra.Core;
using Zephra.Net;

namespace EndToEnd.Net;

/// <summary>The game at a backend that only knows what was agreed for all.</summary>
public sealed class PlainBackendTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_backend_says_whether_it_understands_more_than_was_agreed(bool knowsAdditions)
    {
        // Signing in loads the discovery data, so the flag can be read without another request.
        using var player = new SignedInPlayer("Anna", new BackendSettings { KnowsAdditions = knowsAdditions });

        Assert.Equal(knowsAdditions, DataModels.Get<DiscoveryDataModel>().KnowsAdditions);
    }

    [Fact]
    public void A_competition_that_nobody_has_won_may_be_unknown()
    {
        using var player = new SignedInPlayer("Anna");

        // An id that the backend does not know must not surface as an exception.
        Assert.Empty(Finish(new CompetitionsService().GetCompetitionPlacements("of last year", "Looks", default)));
    }
}
