using Kettlehelm;

using var window = GameWindow.Open("Kettlehelm");
if (window is null)
    return 1;
FirstPicture.Build();
window.Run();
return 0;
