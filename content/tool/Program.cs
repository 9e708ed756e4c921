/*
 * Paints the ring clips or builds the catalogue, as the arguments say; the exit code is 0 for
 * success, 1 for problems and 2 for wrong usage.
 */
using Vell.ContentTool;

// Comes first because these two arguments would also fit the pattern of repository and output.
if (args is ["--rings", var folder])
{
    RingClip.WriteAll(folder);
    return 0;
}

if (args is not [var repository, var output])
{
    Console.Error.WriteLine("Builds the content catalogue and checks the names that the code uses. Arguments: REPOSITORY OUTPUT");
    Console.Error.WriteLine("Or paints the clips of the rings anew: --rings content/videos");
    return 2;
}

var problems = CatalogueBuilder.Build(Path.GetFullPath(repository), output);
problems.ForEach(Console.WriteLine);
return problems.Count == 0 ? 0 : 1;
