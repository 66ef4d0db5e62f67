/*
 * Puts 10,000 names into a dictionary made for 100 and counts how often it examines a value.
 */
using LocalBackend.Core;

namespace LocalBackend.Tests.Core;

public sealed class ForgetfulDictionaryTests
{
    [Fact]
    public void New_names_without_end_cost_little_and_push_out_only_what_no_longer_counts()
    {
        var looks = 0;
        var dictionary = new ForgetfulDictionary<int, string>(100, value =>
        {
            looks++;
            return value == "over";
        });

        for (var name = 0; name < 10_000; name++)
            dictionary.GetOrAdd(name, () => name < 50 ? "over" : "counts");

        Assert.InRange(looks, 100, 20_000);
        // Name 0 was over and is made anew; name 50 still counts and keeps its value.
        Assert.Equal(("new", "counts"), (dictionary.GetOrAdd(0, () => "new"), dictionary.GetOrAdd(50, () => "new")));
    }
}
