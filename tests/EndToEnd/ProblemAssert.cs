namespace EndToEnd;

internal static class ProblemAssert
{
    extension(Assert)
    {
        /// <summary>Fails with all problems, each on a line. Assert.Empty would cut off what they say.</summary>
        public static void None(IEnumerable<string> problems)
        {
            var list = problems.Distinct().ToList();
            Assert.True(list.Count == 0, string.Join('\n', list));
        }
    }
}
