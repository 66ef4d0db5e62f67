/*
 * Checks that FurnitureGroups cuts its list into threes, in order, and keeps one chosen piece in
 * each group.
 */
using Engine;
using Vyx2.Creations;
using Vyx2.Shops;

namespace Vyx2.Tests;

public sealed class FurnitureGroupsTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void One_piece_of_every_three_is_chosen_and_stays_so_when_it_is_clicked_again()
    {
        var furniture = Enumerable.Range(0, 7).Select(_ => new VYXItemRelation(new())).ToList();
        var groups = new FurnitureGroups(furniture);
        Assert.Equal([0, 3, 6], groups.Chosen.Select(piece => furniture.IndexOf(piece)));

        // Piece 4 replaces 3 in the group of 3 to 5; an unknown piece gives false and changes
        // nothing.
        groups.Choose(furniture[4]);
        groups.Choose(furniture[4]);

        Assert.False(groups.Choose(new VYXItemRelation(new())));
        Assert.Equal([0, 4, 6], groups.Chosen.Select(piece => furniture.IndexOf(piece)));
    }
}
