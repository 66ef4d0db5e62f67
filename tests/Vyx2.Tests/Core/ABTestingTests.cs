/*
 * Checks how ids are divided into test groups, and the script branch that has one exit per group.
 * The grouping is a pure function of id, subset and group count, where the subset selects one of
 * the id's dash-separated parts. The branch test needs a Runtime because it runs a script port to
 * its end.
 */
using Vyx2.Core;
using Vyx2.Quests;

namespace Vyx2.Tests;

public sealed class ABTestingTests
{
    private const string Id = "00c0ffee-1234-4abc-9def-0123456789ab";

    /// <summary>
    /// The first part, 00c0ffee, lies at about 0.754 of the range up to 0x1000000. Times 2, 3 and
    /// 10 that is 1.51, 2.26 and 7.54, rounded down to groups 1, 2 and 7. A part of nothing but f
    /// must still give 9 and not 10.
    /// </summary>
    [Theory]
    [InlineData(Id, 0, 2, 1)]
    [InlineData(Id, 0, 3, 2)]
    [InlineData(Id, 0, 10, 7)]
    [InlineData(Id, 1, 10, 0)]
    [InlineData("ffffffff-ffff-ffff-ffff-ffffffffffff", 4, 10, 9)]
    [InlineData("GB|1234", 0, 2, 0)]
    public void An_id_always_comes_into_the_same_group(string id, int subset, int groups, int group) =>
        Assert.Equal(group, ABTestingGrouping.CalculateGroupWithGuid(id, subset, groups));

    [Fact]
    public void All_groups_are_of_one_size()
    {
        // The steps of 5592 reach 16,770,408, just short of 0x1000000 = 16,777,216, so the ids
        // spread evenly over the range and each third gets about 1000.
        var sizes = Enumerable.Range(0, 3000)
            .Select(i => new Guid(i * 5592, 0, 0, new byte[8]).ToString())
            .CountBy(id => ABTestingGrouping.CalculateGroupWithGuid(id, 0, 3));

        Assert.Equal([0, 1, 2], sizes.Select(size => size.Key).Order());
        Assert.All(sizes, size => Assert.InRange(size.Value, 999, 1001));
    }

    [Fact]
    public void An_id_has_five_parts_that_can_decide()
    {
        Assert.Throws<FormatException>(() => ABTestingGrouping.CalculateGroupWithGuid("anna", 0, 2));
        // Subsets count from 0, so 4 is the last part and 5 is out of range.
        Assert.ThrowsAny<ArgumentException>(() => ABTestingGrouping.CalculateGroupWithGuid(Id, 5, 2));
        Assert.Equal((0, 1, 0), (ABTestingGrouping.CalculateGroupWithHash("abc", 3), ABTestingGrouping.CalculateGroupWithHash("abd", 3), ABTestingGrouping.CalculateGroupWithHash("", 3)));
    }

    [Fact]
    public void A_branch_has_two_to_ten_exits_and_everybody_takes_the_first_while_nothing_is_tested()
    {
        using var runtime = new Runtime();
        var branch = new BranchABTest { GroupCount = 11 };
        // A count outside 2 to 10 is brought to the nearest limit, and the list of exits follows
        // it.
        Assert.Equal((10, 10), (branch.GroupCount, branch.MultiExits.Count));
        branch.GroupCount = -1;
        Assert.Equal(2, branch.GroupCount);

        branch.Port<ValueInput<string>>("Guid").Default = Id;
        Assert.Same(branch.Port<ControlOutput>("Control"), Script.Finish(branch.Port<ControlInput>("enter").Enter(default)));
    }
}
