// The gallery shows one piece of the game alone: a control, a window, an effect, a battle.
//
//   dotnet run --project tests/Gallery                          lists the scenes in a window
//   dotnet run --project tests/Gallery -- --list                lists them on the console
//   dotnet run --project tests/Gallery -- Texts                 opens one in a window
//   dotnet run --project tests/Gallery -- Texts --shot out.png  draws it into a file, without a display
//        --size 540x960    pixels of the window or the picture; 1080x1920 if not given
//        --after 500       milliseconds of game time before the picture is taken
//        anything else     goes to the scene: "Template GameUIPrefab/Shop/Window_Shop", "Figures hero_2201 attack"
//   dotnet run --project tests/Gallery -- Window 2301           plays the game up to that window; it takes --shot, too,
//                                                               and the journeys' --language and --shape
//
// To add a scene, put a class derived from GalleryScene into this project. Its name is the scene's.

using Kettlehelm.Gallery;

return args is ["Window", ..] ? Visit.Run(args[1..])
    : Options.Parse(args) is { } options ? Show.Run(options)
    : 1;
