/*
 * Finds files from the repository's root, which it reaches by climbing from the program's own
 * folder, whatever the working directory is.
 */
namespace Kettlehelm.Balance;

static class Repository
{
    public static string PathOf(string file)
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Kettlehelm.slnx")))
            folder = folder.Parent ?? throw new InvalidOperationException("Balance is measured inside the repository.");
        return Path.Combine(folder.FullName, file);
    }
}
