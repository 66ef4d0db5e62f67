using Engine;
using Vyx2.Creations;
using Zephra.Core;
using Zephra.Creations;

namespace Plays.Creations;

public sealed class ArtBookPlays : IDisposable
{
    private readonly Town town = new();

    public void Dispose() => town.Dispose();

    [Fact]
    public void A_new_page_can_be_left_at_once()
    {
        var anna = town.Registered("Anna").BeginsAPage();
        anna.Waits(1).Picture("art-book");

        anna.Clicks("Back").StandsIn();
    }

    [Fact]
    public void A_page_that_Anna_publishes_stands_in_the_store()
    {
        var anna = town.Registered("Anna").BeginsAPage().PutsASticker();
        anna.Waits(2).Picture("art-book-sticker");
        try
        {
            anna.Clicks("Save").Waits(2).Picture("art-book-publish");
            anna.Types("My page", into: "What is your page called?").Clicks("Publish").StandsIn();
        }
        finally
        {
            File.WriteAllLines("/tmp/anna.log", anna.Log);
        }

        anna.Waits(1).Picture("art-book-published");
    }
}
